import { Button, Label, Sprite } from "../../../../ui/kit"
import { Paper } from "./papers"

export default (
  <Paper card="ActivityAutumCardShare">
    <Sprite name="item" size={104} left={18} y={3} />
    <Label name="name" bold align="left" lines={2} left={136} width={300} top={16} />
    <Label name="time" size="small" color="soft" align="left" lines={2} left={136} width={160} bottom={18} />
    <Label name="timeOutDes" size="small" color="bad" align="left" lines={2} left={136} width={290} bottom={18} />
    <Button name="btn" look="orange" small width={132} right={16} bottom={14} />
  </Paper>
)
