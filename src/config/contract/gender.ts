/** A hero's gender, as figures and profiles tell it. */
export enum Gender {
  Male = 1,
  Female = 2,
}
