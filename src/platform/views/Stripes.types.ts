export interface StripesProps {
  count: number;
  /** From one line to the next; the first stands at the top. */
  distance: number;
  color: string;
}
