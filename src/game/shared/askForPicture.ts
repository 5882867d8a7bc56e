import { Texts } from "../../../build/generated/texts"
import { TYPE_CANCEL, TYPE_YES } from "./message/BoxTipDefine"

/** Lets the player take a picture or choose one. `kind` comes back with its upload, and tells who asked. */
export function askForPicture(kind: string): void {
  ISN("MessageView").showBoxTip({
    title: GetLanguage(Texts.ANewPicture),
    tip: GetLanguage(Texts.WhereShallItComeFrom),
    ensure: GetLanguage(Texts.Camera),
    cancel: GetLanguage(Texts.Album),
    func(result) {
      if (result === TYPE_YES) NativeToJs.TakePhoto(kind)
      else if (result === TYPE_CANCEL) NativeToJs.SelectImg(kind)
    },
  })
}
