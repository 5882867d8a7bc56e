/*
 * Draws the window that offers a paid track; the view fills in the title, the banner, the texts
 * and the price.
 */
import { Button, Label, Sheet, Sprite, Window } from "../../../ui/kit"

export default (
  <Window title="" width={600} gap={24}>
    <Sprite name="imgBanner" width={540} height={180} />
    <Sheet name="about" live width={540} height={144} gap={12}>
      <Label name="txtFirst" lines={2} width={500} />
      <Label name="txtSecond" color="good" bold width={500} />
    </Sheet>
    <Button name="btnBuy" look="gold" width={300} />
  </Window>
)
