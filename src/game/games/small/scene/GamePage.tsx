/*
 * Lays the optional joystick, goal ribbon and steering hint under a game's own children, with the
 * close button last. SceneGameView looks up "hint" and "bottom/btnClose" by name, so these node
 * names must stay.
 */
import {
  type Children,
  CloseButton,
  type Element,
  Joystick,
  Label,
  Node,
  Page,
  Plain,
  Sprite,
} from "../../../../ui/kit"

/** The layout over the scene of a small game: the joystick, the game's goal and the close button. */
export function GamePage({
  text,
  stick = true,
  children,
}: {
  text?: string
  /**
   * False also leaves out the hint, which SceneGameView looks up only when the joystick reports an
   * offset.
   */
  stick?: boolean
  children?: Children
}): Element {
  return (
    <Page background="">
      {stick && <Joystick width={720} height={1280} inset={0} />}
      {text && (
        <Sprite width={480} height={72} top={24} picture="kit/ribbon/coral">
          <Label text={text} size="name" on="coral" width={390} y={7} />
        </Sprite>
      )}
      {stick && (
        <Plain name="hint" look="ink" width={340} height={60} radius={30} opacity={0.78} bottom={96}>
          <Label text="Drag to steer" bold color="white" width={300} />
        </Plain>
      )}
      {children}
      <Node name="bottom" width={72} height={72} right={16} top={20}>
        <CloseButton />
      </Node>
    </Page>
  )
}
