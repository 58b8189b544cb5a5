export interface TimeWheelProps {
  /** Its day stays as it is. */
  value: Date;
  minuteStep: 1 | 5 | 10 | 15 | 30;
  color: string;
  fontFamily: string;
  onChange: (value: Date) => void;
}
