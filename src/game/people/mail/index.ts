/*
 * Registers the mail singletons under the names that `ISN` is called with.
 */
import { MailControl } from "./MailControl"
import { MailModel } from "./MailModel"

ISInclude.MailControl = MailControl
ISInclude.MailModel = MailModel
