/** The desktop host's report on the game window that it opened. */
export interface StatusJendelaHost {
  terbuka: boolean;
  game?: string;
  memuat?: boolean;
  galat?: string;
  layar?: string;
  kualitas?: string;
}

export interface StatusHpHost extends Record<string, unknown> {
  devices?: { serial: string; state: string }[];
  active?: string;
}
