/** The gender of a character. */
export enum Gender {
  Male = 1,
  Female = 2,
}
