/** The viewer of a live event. */
export interface DataPenonton {
  id: string;
  handle: string;
  name: string;
  avatar: string;
  lv: number;
  /** Fan level and the name of the fan club. */
  fans: number;
  fansName: string;
  mod: boolean;
  sub: boolean;
  follower: boolean;
  /** 1 to 3 for the top gifters, else 0. */
  rank: number;
  team: string;
  /** Only for a viewer whose shown name or handle was masked. */
  asli?: { handle: string; name: string };
}

export const JENIS_EVENT = [
  'gift',
  'chat',
  'like',
  'follow',
  'share',
  'join',
  'langganan',
  'donasi',
  'viewers',
  'timer',
] as const;
export type JenisEvent = (typeof JENIS_EVENT)[number];

/** What a viewer did in the live, as the service, the desktop reader and the fallback mode describe it. */
export interface EventLive {
  t: JenisEvent;
  user?: DataPenonton;
  at?: number;
  src?: string;
  /** "charged" for a counted event, "test" for a test; donations also "alert" and "batas". */
  status?: string;

  gift?: string;
  giftId?: number | string;
  img?: string;
  /** Combo count of the streak so far, and how many of these gifts are new in this event. */
  repeat?: number;
  run?: number;
  first?: boolean;
  streakId?: string;
  /** Coins of one gift, and of this event. */
  unit?: number;
  koin?: number;

  text?: string;
  /** A donor's message, from services that name it apart from `text`. */
  komentar?: string;
  /** Likes in this event, or the viewer count. */
  count?: number;

  rp?: number;
  rpAsli?: number;
  kode?: string;
  tts?: boolean;
  alert?: boolean;

  actionId?: string;
  trId?: string;

  /** Fields of the desktop reader. */
  msgId?: string;
  groupId?: string;
  end?: boolean;
  streak?: boolean;
}
