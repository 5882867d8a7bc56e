/*
 * Lays out a small dialog with one sentence and two buttons, whose names btn1 and btn2 are what
 * the view binds its handlers to.
 */
import { Button, Label, Window } from "../../../ui/kit"

export default (
  <Window title="Buy together" look="violet" width={600} gap={24} pad={[32, 32]}>
    <Label text="You have your goods as soon as your group is full" lines={2} width={500} />
    <Button name="btn1" text="Open a group" look="gold" width={380} />
    <Button name="btn2" text="See who waits" look="sky" width={380} />
  </Window>
)
