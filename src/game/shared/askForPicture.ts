import { Texts } from "../../../build/generated/texts"
import { TYPE_CANCEL, TYPE_YES } from "./message/BoxTipDefine"

/** Asks the player to take or choose a picture. The upload's event returns `kind`, which identifies the caller. */
export function askForPicture(kind: string): void {
  ISN("MessageView").showBoxTip({
    title: GetLanguage(Texts.NewPicture),
    tip: GetLanguage(Texts.ChoosePictureSource),
    ensure: GetLanguage(Texts.Camera),
    cancel: GetLanguage(Texts.Album),
    func(result) {
      if (result === TYPE_YES) NativeToJs.TakePhoto(kind)
      else if (result === TYPE_CANCEL) NativeToJs.SelectImg(kind)
    },
  })
}
