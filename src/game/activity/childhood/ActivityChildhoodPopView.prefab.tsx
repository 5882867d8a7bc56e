/*
 * The poster of children's day, with its invitation and three pictures in the shared look.
 */
import { PosterWindow } from "../common/parts"
import { toys } from "./skin"

export default (
  <PosterWindow
    title="Kids' Day"
    text="Kites, marbles and a wheel full of toys. Grown-ups may join in!"
    things={["toyshop_blue", "wheel_sky", "toy_bear"]}
    {...toys}
  />
)
