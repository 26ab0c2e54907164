export interface Mail {
  to: string;
  subject: string;
  code: string;
  sent: string;
}

interface PushMessage {
  userId: number;
  text: string;
  /** The link that opens when the user taps the notification. */
  url: string;
  tokens: string[];
  sent: string;
}

/** Emails and push messages. They are never sent, only kept for `/dev` and tests, newest first. */
export interface Outbox {
  mails: Mail[];
  pushes: PushMessage[];
}
