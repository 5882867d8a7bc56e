import type { MailInfo } from "../../../../build/generated/messages"
import { ArgumentKind } from "../../../config/contract/text"
import { MulLanguageUtil } from "../../../core/util/MulLanguageUtil"
import { StringUtil } from "../../../core/util/StringUtil"
import { TimeUtil } from "../../../core/util/TimeUtil"

/** Returns the title that the server has sent, or the title of the mail's row in `Mail`. */
export function titleOf({ title, cfg_id }: MailInfo): string {
  const [first] = title.arg_list
  if (first?.k === ArgumentKind.Name && !first.v) return first.name
  return configMail.getDataByKey(cfg_id)?.title ?? ""
}

/** Returns the content as rich text. */
export function contentOf({ content, cfg_id }: MailInfo): string {
  if (!content.arg_list.length) return configMail.getDataByKey(cfg_id)?.content ?? ""
  const template = content.id ? MulLanguageUtil.GetconfigLanguage_Text(content.id)?.text : undefined
  return StringUtil.format_p_lang_info(template ?? "%s", content, [], {
    leftTimeCallback: seconds => seconds / 60,
    isRich: true,
  })
}

/** Returns the time of sending, in the server's time zone. */
export function sendTimeOf({ send_time }: MailInfo): string {
  const date = TimeUtil.ServerDate(send_time * 1000)
  return `${TimeUtil.formatDate(date, "yyyy/M/d  hh:mm")} ${TimeUtil.GetServerTimeZoneStr()}`
}
