export interface Mail {
  to: string;
  subject: string;
  code: string;
  sent: string;
}

interface PushMessage {
  userId: number;
  text: string;
  /** What a tap opens. */
  url: string;
  /** The phones it went to. */
  tokens: string[];
  sent: string;
}

/** What would leave the service: it is only kept, newest first, for the development page and tests. */
export interface Outbox {
  mails: Mail[];
  pushes: PushMessage[];
}
