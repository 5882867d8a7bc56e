/*
 * Lays out the tower game's screen: the round, its progress dots and the number of monsters at the
 * top, and the skill points and two upgrade buttons on a sheet at the bottom.
 * `TowerGameMapSceneView` fills the labels by their paths, such as `info/btn1/cost/Label`, so
 * names and nesting must match the paths there.
 */
import { Icon, Label, Node, Sheet, Sprite } from "../../../../ui/kit"
import { GamePage } from "../scene/GamePage"

/**
 * Builds an upgrade button. The direct child `Label` shows the current value, and the one inside
 * `cost` shows the price. Two buttons of width 318 at 33 and 369 leave a gap of 18 between them
 * and margins of 33 in a width of 720.
 */
const upgrade = (name: string, left: number, glyph: string, look: "coral" | "violet", text: string) => (
  <Sprite name={name} width={318} height={132} left={left} bottom={33} picture={`kit/sheet-30/${look}`} press={5}>
    <Icon glyph={glyph} size={64} left={16} y={4} />
    <Label name="txtWhat" text={text} on={look} align="left" left={96} width={200} top={18} />
    <Label name="Label" size="title" on={look} align="left" left={96} width={110} bottom={18} />
    <Sprite name="cost" width={92} height={44} right={16} bottom={18} picture="kit/plain-22/ink" opacity={0.8}>
      <Icon glyph="star" size={28} color="gold" left={10} />
      <Label name="Label" bold color="white" left={40} right={8} />
    </Sprite>
  </Sprite>
)

/**
 * The dots of `schedule` are two sets at the same places, -38, 0 and 38. The `edge` set has no
 * names and stays as the background, while the view switches the named coral ones.
 */
export default (
  <GamePage stick={false}>
    <Node name="info" width={720} height={1280} top={0} bottom={0} live>
      <Sheet look="paper" radius={40} width={1400} height={310} bottom={-50} solid />
      <Sheet name="lev" row live look="paper" radius={28} width={340} height={68} top={24} gap={8}>
        <Icon glyph="flying-flag" size={34} color="coral" />
        <Label name="round" size="name" width={28} hug />
        <Node name="schedule" width={110} height={36}>
          {[1, 2, 3].map(round => (
            <Sprite size={26} x={(round - 2) * 38} picture="kit/plain-13/edge" />
          ))}
          {[1, 2, 3].map(round => (
            <Sprite name={`${round}`} size={26} x={(round - 2) * 38} picture="kit/plain-13/coral" />
          ))}
        </Node>
        <Icon glyph="evil-minion" size={38} color="violet" />
        <Label name="num" size="name" width={44} hug />
      </Sheet>
      <Icon glyph="star" size={40} color="gold" x={-20} bottom={183} />
      <Label name="num" size="title" align="left" width={120} x={70} bottom={181} />
      {upgrade("btn1", 33, "bowman", "coral", "Attack")}
      {upgrade("btn2", 369, "sprint", "violet", "Speed")}
    </Node>
  </GamePage>
)
