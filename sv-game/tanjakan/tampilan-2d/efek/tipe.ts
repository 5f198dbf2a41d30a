/** What effects and moments read of the view's canvas. */
export interface LayarEfek {
  readonly W: number;
  readonly H: number;
  readonly kualitas: string;
  /** The sum of the frame times, s. */
  readonly waktu: number;
}
