/*
 * Lays out the window for upgrading the treasure box: two purses on top, the odds of two box
 * levels side by side, and an area for the current state below. That area holds three alternatives
 * in the same place: `resting` for paying steps, `running` for the timer and `txtMost` for the
 * highest level. BoxUpgradeView decides which of them is visible. It finds the nodes by name, so
 * renaming one here also means changing its path there.
 */
import { Button, Column, Icon, Label, Node, Plain, Row, Sprite, Well, Window } from "../../../../ui/kit"
import { Purse } from "../../../shared/blocks"
import { SpeedUpPanel } from "../../../shared/hurry/SpeedUpPanel"
import { BandMask } from "../BandMask"

/**
 * Qualities count from 1 to 10. `showOdds` looks up the rows `odds1` to `odds10` in a panel, so
 * this length has to match the one in `oddsOf`.
 */
const qualities = Array.from({ length: 10 }, (_, i) => i + 1)

/** The chance of each quality. */
const Odds = () => (
  <Well width={306} height={446} pad={[8, 12]} gap={4}>
    <Label name="txtTitle" bold height={48} />
    {qualities.map(quality => (
      <Row name={`odds${quality}`} width={278} height={34} gap={8}>
        <Sprite size={26} picture={`kit/sheet-6/q${quality}`} />
        <Label name="txtName" size="small" align="left" />
        <Label name="txtRate" bold align="right" width={92} />
      </Row>
    ))}
  </Well>
)

/**
 * The single `step` is a template: the view takes it out at init and clones it once per payment of
 * the level. The layout's padding and spacing of 4 are also written into the width calculation of
 * `#showSteps`, so they have to change together. Nodes with `active={false}` start hidden, and the
 * view switches them on when its data calls for them.
 */
export default (
  <Window title="Treasure box" width={664} gap={12}>
    <Row height={56} gap={16}>
      <Purse name="btnItem" width={196} />
      <Purse name="btnGold" width={196} />
    </Row>
    <Node name="levels" width={632} height={446}>
      <Node name="now" width={306} height={446} left={0}>
        <Odds />
      </Node>
      <Node name="next" width={306} height={446} right={0}>
        <Odds />
      </Node>
      <Sprite name="imgLock" size={44} right={8} top={10} picture="kit/token-44/disabled/padlock" active={false} />
      <Sprite name="imgArrow" size={44} y={191} picture="kit/token-44/go/right" />
    </Node>
    <Label
      name="txtCondition"
      text="Rarer finds from day 14 of the realm, hero level 110 and box level 24 on"
      size="small"
      color="soft"
      width={620}
    />
    <Node name="state" width={632} height={200}>
      <Column name="resting" width={632} height={200} gap={40} justify="center">
        <Node
          name="steps"
          width={600}
          height={34}
          y={14}
          components={[
            { type: "Sprite", picture: "kit/plain-17/ink" },
            { type: "Layout", kind: "horizontal", spacingX: 4, paddingLeft: 4, paddingTop: 4 },
          ]}
        >
          <Plain name="step" width={100} height={26} look="night" radius={13}>
            <Sprite
              name="done"
              width={100}
              height={26}
              picture="kit/bar-26/gold"
              active={false}
              components={[{ type: "Widget", left: 0, right: 0 }]}
            />
          </Plain>
        </Node>
        <Row name="buttons" width={632} height={90} gap={24}>
          <Node name="pay" width={280} height={90}>
            <Label name="txtFor" text="For the next step" size="small" color="warm" width={280} y={58} />
            <Button name="btnBuy" price label="txtPrice" look="go" width={280} />
            <Row name="time" width={280} height={60} gap={8} active={false}>
              <Icon glyph="hourglass" size={40} color="violet" />
              <Label name="txtTime" size="name" width={150} />
            </Row>
          </Node>
          <Button name="btnUpgrade" text="Upgrade" look="violet" width={280} />
        </Row>
      </Column>
      <SpeedUpPanel name="running" what="The next level is being built" width={632} active={false} />
      <Label name="txtMost" text="It can't get any better" size="name" active={false} />
    </Node>
    <BandMask
      text="Every level of the box makes rare finds likelier. Pay for the steps, then let it be built."
      top={0}
    />
  </Window>
)
