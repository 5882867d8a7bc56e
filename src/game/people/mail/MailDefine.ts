import { event } from "../../../base/event"

/** On `normalEvent`. */
export const MailDefine = {
  /** The server has told something of the mails. */
  MailInfoBack: event("MailInfoBack"),
}
