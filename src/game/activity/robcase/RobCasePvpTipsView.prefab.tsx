/*
 * Builds a violet TrickChoice with a line on what a trick does.
 */
import { TrickChoice } from "../common/den/parts"

export default <TrickChoice look="violet" text="It helps you against all of today's thieves" />
