/*
 * Builds a window with a list of duels, where `FightRecord` is the template of a row and `Side`
 * draws each of its two players. Several pictures share one place: attack and defence, won and
 * lost, and the three markers beside the change in score. The code that fills a row has to choose
 * among them.
 */
import { type Element, Empty, Head, Icon, Label, List, Node, Sheet, Sprite, Token, Well, Window } from "../../../ui/kit"

function Side({ name, mirrored }: { name: string; mirrored?: boolean }): Element {
  // Measures from the outer edge of the row, so that one layout serves both players: `inset(28)`
  // gives `left: 28` for `own` and `right: 28` for `other`.
  const inset = (distance: number) => (mirrored ? { right: distance } : { left: distance })
  const align = mirrored ? "right" : "left"
  // The marker takes 22 at the outer edge and the change text begins at 28, which leaves 6 between
  // them. The text ends at 28 + 168 = 196, within the width of 200.
  return (
    <Node name={name} width={200} height={140}>
      <Head size={76} {...inset(0)} top={0} />
      <Label name="txtName" bold align={align} width={200} bottom={24} />
      <Label name="txtChange" size="small" align={align} width={168} {...inset(28)} bottom={-4} />
      <Sprite name="up" size={22} picture="ui/atlas/jjc/pws_ui_shangsheng" {...inset(0)} bottom={2} />
      <Sprite name="down" size={22} picture="ui/atlas/jjc/pws_ui_xiajiang" {...inset(0)} bottom={2} />
      <Icon name="even" glyph="plain-arrow" size={22} color="edge" angle={90} {...inset(0)} bottom={2} />
    </Node>
  )
}

/** A duel in a list, with buttons to replay and share it. `showFightRecord` fills it. */
function FightRecord(): Element {
  // `btnGo` covers 20 to 80 from the right edge and `btnShare` 100 to 160, so the buttons stay 20
  // apart.
  return (
    <Sheet name="fight" height={236}>
      <Side name="own" left={20} top={14} />
      <Side name="other" mirrored right={20} top={14} />
      <Sprite name="imgAttack" size={56} picture="ui/atlas/jjc/pws_ui_tiaozhan" top={16} />
      <Sprite name="imgDefend" size={56} picture="ui/atlas/jjc/pws_ui_fangshou" top={16} />
      <Sprite name="imgWon" size={72} picture="ui/atlas/gvg/gvg_img_shengli" top={80} />
      <Sprite name="imgLost" size={72} picture="ui/atlas/gvg/gvg_img_shibai" top={80} />
      <Label name="txtTime" size="small" color="soft" align="left" left={20} bottom={28} width={380} />
      <Token name="btnShare" glyph="share" look="sky" size={60} right={100} bottom={10} />
      <Token name="btnGo" glyph="play-button" look="go" size={60} right={20} bottom={10} />
    </Sheet>
  )
}

/** A window with a list of duels, `records/scroll`, and `records/nodeEmpty` for an empty list. */
export function FightRecords({ title }: { title: string }): Element {
  // The well and the list both lie inside `records`, the list 8 further in, so the well shows as a
  // border around the rows.
  return (
    <Window title={title} container="content" width={684} height={1140}>
      <Node name="records" width={652} grow>
        <Well inset={0} />
        <List name="scroll" pad={4} row={<FightRecord />} inset={8} />
        <Empty text="No fights yet" glyph="crossed-swords" />
      </Node>
    </Window>
  )
}
