/*
 * Fills the panel of the shared `EntryPage` for the den: the player's own rank on top, the keys in
 * the middle and the buttons at the bottom. `SingleEnterView` sets the texts and finds the nodes
 * by path, starting with `panel/` for those given here and `stage/` for the boss's place, which
 * `EntryPage` provides.
 */
import { Button, Column, GoodsSlot, Head, Icon, Label, Row, Sheet } from "../../../../ui/kit"
import { EntryPage, WIDE } from "../EntryPage"

/**
 * The offsets depend on the height of 372. The keys end at 162 + 64 = 226 and the buttons begin at
 * 372 - 32 - 96 = 244, so a lower panel soon makes them overlap. `txtRank` and `no_rank` share one
 * place, and the view shows one of them at a time.
 */
export default (
  <EntryPage land="cave" rays="coral" height={372}>
    <Sheet name="own" look="white" width={WIDE} height={130} top={20}>
      <Label name="txtRank" size="title" color="warm" width={76} left={8} top={36} />
      <Label name="no_rank" text="–" size="title" color="soft" width={76} left={8} top={36} />
      <Head size={88} left={92} top={16} />
      <Column width={230} height={90} left={200} top={16} gap={4}>
        <Label name="txtName" size="name" align="left" />
        <Label name="txtLevel" size="small" color="soft" align="left" />
      </Column>
      <Label text="Best this week" size="small" color="soft" align="right" width={200} right={20} top={24} />
      <Label name="txtDamage" size="name" align="right" width={200} right={20} top={58} />
    </Sheet>
    <Row name="keys" width={WIDE} height={64} top={162} gap={12} live>
      <GoodsSlot name="item" size={56} quality={4} glyph="pendant-key" still />
      <Label name="txtKeys" size="name" hug width={64} />
      <Label name="txtNext" size="small" color="soft" hug width={340} />
    </Row>
    <Row name="buttons" width={WIDE} height={96} bottom={32} gap={24}>
      <Button name="btnRank" look="gold" width={112} height={88}>
        <Icon glyph="podium" size={48} y={4} />
      </Button>
      <Button name="btnBox" look="violet" width={112} height={88}>
        <Icon glyph="open-treasure-chest" size={48} y={4} />
      </Button>
      <Button name="btnFight" text="Fight" look="danger" width={372} height={88} />
    </Row>
  </EntryPage>
)
