/*
 * Builds the window that the results of a week and of a season share. `showOutcome` fills the
 * league and the rewards, and the views fill the place, the score and their own labels.
 */
import {
  type Children,
  Dim,
  type Element,
  GoOn,
  Label,
  Node,
  RewardRow,
  Sheet,
  Sprite,
  Title,
} from "../../../../ui/kit"

/** The window with a guild's result of a week or season. `children` are between the league and the place. */
export function Outcome({ title, children }: { title: string; children?: Children }): Element {
  // The extra labels become children of the sheet `content`, so the views find `txtRisen`, for
  // example, at `content/txtRisen`.
  return (
    <Node width={720} height={1280} components={[{ type: "Clip", clip: "drop" }]}>
      <Dim />
      <Sprite size={700} y={260} picture="kit/rays-700/gold" opacity={0.5} />
      <Sheet name="content" look="paper" radius={40} width={620} pad={[16, 24, 32, 24]} gap={16}>
        <Title text={title} />
        <Node name="league" width={400} height={226}>
          <Sprite name="imgLeague" size={168} top={0} />
          <Label name="txtLeague" size="title" width={400} bottom={0} />
        </Node>
        {children}
        <Label name="txtPlace" size="name" width={540} />
        <Label name="txtScore" bold color="warm" width={540} />
        <RewardRow count={6} size={80} gap={12} />
      </Sheet>
      <GoOn bottom={256} />
    </Node>
  )
}
