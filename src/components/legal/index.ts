/* Both share the texts, so the browser loads them together. */
export { PrivacyPolicyOverlay, TermsConditionsOverlay } from './LegalOverlays';
export { PrivacyPolicy, TermsAndConditions } from './LegalScreens';
