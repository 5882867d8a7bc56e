import { TYPE_CANCEL, TYPE_YES } from "./message/BoxTipDefine"

const [TITLE, QUESTION, ALBUM, CAMERA] = [300070, 300071, 300072, 300073]

/** Lets the player take a picture or choose one. `kind` comes back with its upload, and tells who asked. */
export function askForPicture(kind: string): void {
  ISN("MessageView").showBoxTip({
    title: GetLanguage(TITLE),
    tip: GetLanguage(QUESTION),
    ensure: GetLanguage(CAMERA),
    cancel: GetLanguage(ALBUM),
    func(result) {
      if (result === TYPE_YES) NativeToJs.TakePhoto(kind)
      else if (result === TYPE_CANCEL) NativeToJs.SelectImg(kind)
    },
  })
}
