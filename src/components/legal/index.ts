/* Import both files from here: they share `texts.ts`, so browsers should load them in one bundle. */
export { PrivacyPolicyOverlay, TermsConditionsOverlay } from './LegalOverlays';
export { PrivacyPolicy, TermsAndConditions } from './LegalScreens';
