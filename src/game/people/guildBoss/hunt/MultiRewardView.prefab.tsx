/*
 * Lays out the window with the rewards of a hunt: a row for each kind of share, the total and the
 * goods. MultiRewardView fills the rows and hides those that don't apply.
 */
import { Column, HelpButton, Label, Node, RewardRow, Sheet, Window } from "../../../../ui/kit"

/**
 * The first element becomes the node name, which MultiRewardView uses in its paths below "shares".
 */
const shares = [
  ["enroll", "Signed up"],
  ["part", "Took part"],
  ["kill", "Lives taken from the beast"],
  ["rank", "Damage"],
] as const

/**
 * Four rows of 66 with three gaps of 12 fill the column's height of 300.
 */
export default (
  <Window title="After the hunt" width={624} gap={16}>
    <HelpButton size={60} left={18} top={18} />
    <Label name="txtLevel" size="name" color="soft" width={400} />
    <Column name="shares" live width={584} height={300} gap={12} justify="start">
      {shares.map(([name, text]) => (
        <Sheet name={name} look="white" width={584} height={66}>
          <Label text={text} bold align="left" width={320} left={20} top={16} />
          {name === "rank" && <Label name="txtPlace" color="soft" align="left" width={120} left={130} top={16} />}
          <Label name="txtTokens" size="name" color="warm" align="right" width={130} right={20} top={14} />
        </Sheet>
      ))}
    </Column>
    <Label name="txtTotal" size="title" color="warm" width={580} />
    <Node name="goods" width={584} height={100}>
      <RewardRow count={5} size={96} width={584} justify="center" />
    </Node>
  </Window>
)
