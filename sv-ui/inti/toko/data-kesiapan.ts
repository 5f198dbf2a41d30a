import type { DokAksi, DokSetelan, KeadaanAplikasi } from './keadaan';

type MedanKesiapan = Pick<
  KeadaanAplikasi,
  | 'me'
  | 'net'
  | 'overlays'
  | 'session'
  | 'hp'
  | 'pc'
  | 'obs'
  | 'donasi'
  | 'live'
  | 'starting'
  | 'jendelaGame'
  | 'jendelaServer'
  | 'robloxSambung'
>;

/** What the live-readiness lists read, as a selection for `pakaiKeadaan`. */
export type DataKesiapan = MedanKesiapan & { aksi?: DokSetelan<DokAksi>; games?: unknown };

export function ambilDataKesiapan(keadaan: KeadaanAplikasi): DataKesiapan {
  const { aksi } = keadaan.docs;
  const { me, net, overlays, session, hp, pc, obs, donasi, live, starting } = keadaan;
  const { jendelaGame, jendelaServer, robloxSambung } = keadaan;
  return {
    me,
    net,
    overlays,
    session,
    aksi,
    hp,
    pc,
    obs,
    donasi,
    live,
    starting,
    games: aksi?.data?.games,
    jendelaGame,
    jendelaServer,
    robloxSambung,
  };
}

/** The part of the store that the readiness lists need. */
export type KeadaanKesiapan = MedanKesiapan & Pick<KeadaanAplikasi, 'docs'>;

/** The selection as a record in the store's form, for functions that take a state. */
export function keadaanKesiapan({ aksi, games: _, ...medan }: DataKesiapan): KeadaanKesiapan {
  return { ...medan, docs: { aksi } };
}
