import { MailControl } from "./MailControl"

ISInclude.MailControl = MailControl
