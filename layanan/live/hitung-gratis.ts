type Cara = 'follow' | 'share';

/** The follows and shares that have counted, by viewer. One that was turned down uses nothing up. */
export function buatHitungGratis() {
  const hitungan = { live: new Map<string, number>(), ronde: new Map<string, number>() };
  const share = new Map<string, number>();
  const kunci = (id: string, cara: Cara) => `${cara}:${id}`;

  return {
    catat(id: string, cara: Cara, at: number) {
      for (const peta of Object.values(hitungan)) peta.set(kunci(id, cara), (peta.get(kunci(id, cara)) ?? 0) + 1);
      if (cara === 'share') share.set(id, at);
    },
    rondeBaru: () => hitungan.ronde.clear(),
    banyak: (id: string, cara: Cara, per: keyof typeof hitungan) => hitungan[per].get(kunci(id, cara)) ?? 0,
    shareTerakhir: (id: string) => share.get(id) ?? Number.NEGATIVE_INFINITY,
  };
}
