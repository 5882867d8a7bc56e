import { Button, CloseButton, HelpButton, Label, Node, Page, Sprite } from "../../../ui/kit"
import { GATE_WIDE, HIGH, WIDE } from "./Flight"
import { GATES, GROUND_WIDE } from "./flightLayout"

/** Height of the upper rocks above the field. They reach the upper edge of the tallest screen. */
const ABOVE = 400

/** A pair of rocks, one from below and one from above. The view sets their heights. */
const Gate = ({ index }: { index: number }) => (
  <Node name={`gate${index}`} width={GATE_WIDE} height={HIGH} active={false}>
    {(["low", "high"] as const).map((name, above) => (
      <Node name={name} width={GATE_WIDE} height={200} {...(above ? { top: 0 } : { bottom: 0 })} anchorY={above} live>
        <Sprite name="stem" left={6} right={6} top={above && -ABOVE} bottom={0} picture="kit/sheet-14/B5A2E6" />
        <Sprite
          name="rim"
          left={-6}
          right={-6}
          height={44}
          {...(above ? { bottom: 0 } : { top: 0 })}
          picture="kit/sheet-14/8E7CC8"
        />
        <Sprite
          name="knot"
          left={6}
          right={6}
          height={8}
          {...(above ? { bottom: 90 } : { top: 90 })}
          picture="kit/plain-4/A08EDC"
        />
      </Node>
    ))}
  </Node>
)

export default (
  <Page background="kit/plain-8/night">
    {/* Lower than on other pages, so that the ground covers the hills. */}
    <Sprite width={1080} height={1800} y={-16} picture="ui/atlas/festival/land_space" solid />
    <Node name="field" width={WIDE} height={HIGH + 2 * ABOVE} y={10} components={[{ type: "Mask" }]}>
      {Array.from({ length: GATES }, (_, index) => (
        <Gate index={index} />
      ))}
      <Node name="frog" width={60} height={60}>
        <Node name="figure" width={10} height={10} y={-26} />
      </Node>
    </Node>
    <Node name="ground" width={GROUND_WIDE} height={480} y={-HIGH / 2 - 218}>
      {[0, 1].map(i => (
        <Sprite name={`tile${i}`} width={GROUND_WIDE} height={480} picture="ui/atlas/festival/space_ground" />
      ))}
    </Node>
    <Label
      name="txtScore"
      fontSize={84}
      color="white"
      outline="ink"
      outlineWidth={6}
      width={300}
      height={110}
      top={40}
    />
    <HelpButton left={16} top={24} />
    <CloseButton right={16} top={20} />
    <Button name="btnStart" text="Leap!" look="gold" width={280} height={96} y={-120} />
  </Page>
)
