import {
  Bar,
  Button,
  CastleLand,
  Column,
  Dim,
  Grid,
  Icon,
  Label,
  Node,
  Page,
  Row,
  Sheet,
  Sprite,
  Title,
  Token,
} from "../ui/kit"
import { languages } from "./bootTexts"

/** A hidden dialog with a title and a text. `buttons` has the names of the confirm and the cancel button. */
const Dialog = ({ buttons }: { buttons: [string, string] }) => (
  <Node width={720} height={1280} active={false}>
    <Dim />
    <Sheet name="dialog" look="paper" radius={40} width={600} height={400} pad={[16, 24, 24, 24]} solid>
      <Title name="title" />
      <Column name="content" width={552} height={252} gap={16}>
        <Label name="txtContent" size="name" lines={4} width={520} height={152} />
        <Row name="buttons" gap={24} height={80}>
          <Button name={buttons[1]} look="quiet" />
          <Button name={buttons[0]} look="go" />
        </Row>
      </Column>
    </Sheet>
  </Node>
)

/** An entry of the language list. `LanguagePicker` sets its name. */
const Language = ({ index }: { index: number }) => (
  <Node name={`item${index}`} width={264} height={76} press={5}>
    <Sprite name="normal" width={264} height={76} picture="kit/sheet-28/white">
      <Label name="txtName" size="name" y={4} width={240} />
    </Sprite>
    <Sprite name="selected" width={264} height={76} picture="kit/sheet-28/go" active={false}>
      <Label name="txtName" size="name" on="go" y={4} width={240} />
    </Sprite>
  </Node>
)

/** The boot screen's bundle has no folders. */
export const path = "GameLoadingView"

/** The layout of the boot screen. */
export default (
  <Page background="boot/sky">
    <CastleLand bottom={0} />
    <Sprite name="imgTitle" width={640} height={330} picture="boot/title" top={104} />

    <Label name="txtState" size="name" on="ink" width={640} bottom={212} />
    <Bar name="pbLoading" width={560} height={40} bottom={158} />
    <Node
      name="sliderLoading"
      width={554}
      height={64}
      bottom={146}
      components={[{ type: "Slider", interactable: false }]}
    >
      <Token name="Handle" glyph="walking-boot" look="coral" size={64} components={[]} />
    </Node>
    <Label name="txtProgress" on="ink" width={100} align="right" x={216} bottom={164} />
    <Label name="txtTips" width={660} bottom={104} />
    <Label name="firstTips" size="small" width={680} bottom={72} active={false} />

    <Label name="version" size="small" width={360} align="left" left={24} bottom={20} />
    <Node name="Buttom" width={360} height={32} bottom={20}>
      <Label name="Label-002" size="small" text="Take a break now and then" />
    </Node>
    <Button name="ShiLingTiShi" look="sky" square small right={24} bottom={20}>
      <Label name="txtAge" text="7+" size="name" on="sky" y={4} />
    </Button>
    <Button name="LanguageBtn" look="quiet" small width={196} icon="world" text="Language" right={20} top={24} />

    <Node name="shilingNode" width={720} height={1280} active={false}>
      <Node name="shilingMask" width={720} height={1280} press={0}>
        <Dim />
      </Node>
      <Sheet name="dialog" look="paper" radius={40} width={600} height={360} pad={[16, 24, 24, 24]}>
        <Title name="title" />
        <Label name="txtContent" lines={6} width={520} height={200} />
      </Sheet>
    </Node>

    <Node name="LanguageNone" width={720} height={1280} active={false}>
      <Dim />
      <Sheet name="grxx_ui_kuangti" look="paper" radius={40} width={640} height={640} solid justify="start">
        <Label size="title" width={480} height={64} />
      </Sheet>
      <Token name="btnClose" glyph="x" look="danger" size={72} x={300} y={304} />
      <Node name="scrollList" width={560} height={500} y={-36}>
        <Node name="view" width={560} height={500}>
          <Node name="content" width={560} height={500}>
            <Grid columns={2} gap={24} gapY={16} width={560}>
              {languages.map((_, i) => (
                <Language index={i + 1} />
              ))}
            </Grid>
          </Node>
        </Node>
      </Node>
      <Dialog name="NoticeTips" buttons={["btnEnsure", "btnCancel"]} />
    </Node>

    <Dialog name="closeTips" buttons={["btnEnsure", "btnRefresh"]} />

    <Node name="MessageBox" width={720} height={1280} active={false}>
      <Dim />
      <Sheet look="paper" radius={40} width={600} height={380} solid />
      <Icon glyph="unplugged" size={88} color="coral" y={132} />
      <Label name="noticeTips" size="name" lines={4} width={520} height={150} y={16} />
      <Button name="btnExit" label="Label-001" look="quiet" x={-124} y={-122} />
      <Button name="btnRestart" label="Label-001" look="go" x={124} y={-122} />
    </Node>
  </Page>
)
