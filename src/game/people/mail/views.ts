/*
 * Passes both mail views to `enterViews`, keyed by their class names.
 */
import { enterViews } from "../../../ui/view/enterViews"
import { MailDetailView } from "./MailDetailView"
import { MailView } from "./MailView"

export default enterViews("ui/module/mail", { MailView, MailDetailView })
