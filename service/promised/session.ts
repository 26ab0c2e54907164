import type { Promises } from './Promises';

export const session = {
  records: {
    LoginResponse: {
      jwt: 'text',
      refreshToken: 'text',
      expires: 'amount',
      user: 'OwnUser',
      'isNew?': 'boolean',
    },
    ProviderLoginResponse: {
      jwt: 'text',
      refreshToken: 'text',
      expires: 'amount',
      user: 'OwnUser',
      isNew: 'boolean',
    },
    RefreshedToken: {
      jwt: 'text',
      expires: 'amount',
      'tokenExpires?': 'amount',
    },
    TwoFactorSetup: { qrCode: 'text', deeplink: 'text', backupCode: 'text' },
  },
  calls: {
    'POST auth/refresh-jwt': { body: ['refreshToken', 'device'], answer: 'RefreshedToken' },

    'POST auth/login': { body: ['email', 'password', 'device'], answer: 'LoginResponse' },
    'POST auth/2fa/login': { body: ['email', 'password', 'code', 'device'], answer: 'LoginResponse' },
    'POST auth/2fa/reset': {
      body: ['email', 'password', 'backupCode', 'device'],
      answer: 'LoginResponse',
    },
    'POST auth/2fa/enable': { answer: 'TwoFactorSetup' },
    'POST auth/2fa/disable': { answer: 'any' },

    'GET auth/check-email/:email': { answer: 'any' },
    'GET auth/check-username/:username': { answer: 'any' },
    'POST auth/register': {
      query: ['categoryId'],
      body: ['email', 'username', 'password', 'referral', 'subscribeNewsletter', 'hcaptchaResponse'],
      answer: { user: { id: 'number' } },
    },
    'POST auth/send-verify-email': { answer: 'any' },
    'POST auth/verify-email': { body: ['code'], answer: 'LoginResponse' },
    'POST auth/send-reset-password': { body: ['email'], answer: 'any' },
    'POST auth/reset-password': { body: ['email', 'code', 'password', 'password2'], answer: 'any' },

    'GET oauth/url': { query: ['provider', 'isMobile'], answer: { url: 'text', state: 'text' } },
    'POST oauth/twitch': {
      body: ['code', 'referral?', 'state?', 'device'],
      answer: 'ProviderLoginResponse',
    },
    'POST oauth/zuq': { body: ['code', 'referral?', 'state', 'device'], answer: 'ProviderLoginResponse' },
    'POST oauth/apple/native': {
      body: ['categoryId', 'authCode', 'givenName', 'familyName', 'realUserStatus'],
      answer: 'ProviderLoginResponse',
    },
    'POST user/twitch': { body: ['code', 'state?'], answer: 'any' },
    'POST user/zuq': { body: ['code', 'state'], answer: 'any' },
  },
} as const satisfies Promises;
