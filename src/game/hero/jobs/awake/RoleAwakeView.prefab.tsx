/*
 * Lays out the awakening page: the hero with six imprint slots on top, a sheet about the selected
 * imprint below, and a foot with the next big step. The texts, pictures and marks that depend on
 * the hero are left blank here, and `RoleAwakeView` fills them through node paths such as
 * `view/about/upgrade/btnOne`, so a renamed or moved node needs the same change there. `Action`
 * gives its buttons the same inner nodes, which lets the view address their costs alike.
 */
import { Badge, Button, Label, Node, Page, Plain, RichText, Sheet, Sprite, Well } from "../../../../ui/kit"
import { JobPortrait } from "../public/blocks"

/**
 * The view loops over `slot1` to `slot6` with its own constant, so both numbers have to change
 * together. An even number keeps the two columns equally long.
 */
const SLOTS = 6
/** Positions of the imprints, in two columns beside the hero. */
const slots = Array.from({ length: SLOTS }, (_, i) => {
  const left = i < SLOTS / 2
  // The remainder restarts the rows for the second column. Index 1 gives x -262 and y 0; index 4
  // gives x 262 and also y 0, so slots 2 and 5 face each other.
  return { x: left ? -262 : 262, y: 148 - (i % (SLOTS / 2)) * 148 }
})

/** A button with its cost below its text. */
const Action = ({ name, text, look }: { name: string; text?: string; look: "gold" | "violet" | "go" }) => (
  <Button name={name} look={look} width={280} height={98} badge>
    <Label name="txtName" text={text} size="name" on={look} width={256} y={20} />
    <Node name="cost" width={200} height={36} y={-16}>
      <Sprite name="imgCost" size={34} x={-28} />
      <RichText name="txtCost" align="left" width={120} x={54} color="white" outline="ink" />
    </Node>
  </Button>
)

/**
 * Several nodes share one place and rely on the view to show just the fitting one: `notAwake`,
 * `txtTop` and `upgrade` in the sheet, and `awake`, `job` and `convert` in the foot.
 */
export default (
  <Page background="">
    <Node name="view" live width={720} height={944} top={228} bottom={108}>
      <Node name="hero" width={700} height={480} top={0} bottom={464}>
        <Sprite size={520} picture="kit/rays-520/gold" opacity={0.5} y={14} />
        <Well width={300} height={300} radius={150} look="sky" y={26} />
        <JobPortrait size={312} at={20} by={[0, -70]} />
        <Plain pad={0} width={280} height={50} look="coral" radius={25} bottom={46}>
          <Label name="txtJob" size="name" on="coral" width={260} />
        </Plain>
        {slots.map((place, i) => (
          <Node name={`slot${i + 1}`} width={124} height={140} {...place} press>
            <Sprite name="selected" size={124} y={8} picture="kit/token-124/gold" />
            <Sprite name="bg" size={108} y={8} picture="kit/token-108/violet" />
            <Sprite name="icon" size={68} y={11} />
            <Label name="txtLevel" size="small" on="ink" width={124} bottom={-4} />
            <Badge x={44} y={52} active={false} />
          </Node>
        ))}
      </Node>
      <Sheet name="about" width={680} height={252} bottom={206} pad={16} gap={8}>
        <Label name="txtTitle" size="name" width={640} />
        <RichText name="txtAttr" width={640} align="center" />
        <Node name="notAwake" width={640} height={84}>
          <Label
            text="Still asleep. Every awakening wakes the next imprint."
            size="small"
            color="soft"
            width={620}
            lines={2}
          />
        </Node>
        <Label name="txtTop" text="Fully awake" size="name" color="good" width={640} top={120} />
        <Node name="upgrade" width={640} height={140} bottom={30}>
          <Action name="btnOne" text="Level +1" look="violet" left={14} bottom={0} />
          <Action name="btnAll" look="go" right={14} bottom={0} />
          <Plain pad={0} name="owned" row live width={116} height={34} radius={17} gap={8} right={0} top={-74}>
            <Sprite name="imgCost" size={28} />
            <Label name="txtOwned" hug size="small" bold />
          </Plain>
        </Node>
      </Sheet>
      <Node name="foot" width={680} height={180} bottom={0}>
        <Plain name="line" width={600} height={3} top={8} look="edge" radius={1} />
        <Label
          name="txtHint"
          text="When all six imprints are awake, the last step is near."
          size="small"
          color="soft"
          width={660}
          top={18}
        />
        <Node name="awake" width={680} height={110} bottom={6}>
          <Action name="btnAwake" text="Awaken" look="gold" />
        </Node>
        <Node name="job" width={680} height={132} bottom={0}>
          <RichText name="txtLevel" width={660} align="center" top={0} />
          <Button name="btnJob" text="Take the last step" look="gold" width={330} bottom={4} badge />
        </Node>
        <Node name="convert" width={680} height={110} bottom={6}>
          <Button name="btnConvert" text="Convert spare stones" look="sky" width={360} badge />
        </Node>
      </Node>
    </Node>
  </Page>
)
