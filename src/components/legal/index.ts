/* Import both files from here: they share the texts, so browsers should load them in one bundle. */
export { PrivacyPolicyOverlay, TermsConditionsOverlay } from './LegalOverlays';
export { PrivacyPolicy, TermsAndConditions } from './LegalScreens';
