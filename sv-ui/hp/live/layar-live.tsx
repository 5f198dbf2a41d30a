export interface PropsHalamanLive {
  /** Another screen lies in front; the game goes on behind it. */
  latar?: boolean;
}

export function HalamanLive(_props: PropsHalamanLive) {
  return null;
}
