/** What viewers do for free, likes apart. */
export const CARA_GRATIS = ['follow', 'share'] as const;
export type CaraGratis = (typeof CARA_GRATIS)[number];

export const hitunganAwal = () => ({
  live: new Map<string, number>(),
  ronde: new Map<string, number>(),
  /** When each viewer's last share was. */
  share: new Map<string, number>(),
});

/** The follows and shares that have counted, by viewer. One that was turned down uses nothing up. */
export function buatHitungGratis({ live, ronde, share }: ReturnType<typeof hitunganAwal>) {
  const hitungan = { live, ronde };
  const kunci = (id: string, cara: CaraGratis) => `${cara}:${id}`;

  return {
    catat(id: string, cara: CaraGratis, at: number) {
      for (const peta of [live, ronde]) peta.set(kunci(id, cara), (peta.get(kunci(id, cara)) ?? 0) + 1);
      if (cara === 'share') share.set(id, at);
    },
    rondeBaru: () => ronde.clear(),
    banyak: (id: string, cara: CaraGratis, per: keyof typeof hitungan) => hitungan[per].get(kunci(id, cara)) ?? 0,
    shareTerakhir: (id: string) => share.get(id) ?? Number.NEGATIVE_INFINITY,
  };
}
