import { buatAcak } from '../../../sv-game/shared/acak';
import type { IdGameRoblox } from '../../../sv-game/shared/roblox';
import { aman } from '../../aman';
import type { BukaDunia } from '../../roblox';
import { buatBabak } from './babak';
import { buatGerobak, buatJelajah, buatLari } from './lomba';
import { buatMenara } from './menara';
import type { OpsiTiruan, Tiruan } from './tipe';

const LANGKAH_MS = 250;

export const TIRUAN: Readonly<Record<IdGameRoblox, (opsi: OpsiTiruan) => Tiruan>> = {
  lari: buatLari,
  jelajah: buatJelajah,
  sultanbola: buatBabak,
  menara: buatMenara,
  gerobak: buatGerobak,
};

/** Stands in for Roblox's servers: it runs the pretended games by the clock, and lets the simulator's page steer them. */
export function buatTiruanRoblox() {
  /** By server; `cepat` is how many steps it takes in the time of one. */
  const berjalan = new Map<unknown, { tiruan: Tiruan; cepat: number }>();

  const bukaDunia: BukaDunia = (game, { server, ...opsi }) => {
    const satu = { tiruan: TIRUAN[game]({ ...opsi, acak: buatAcak(Date.now()) }), cepat: 1 };
    const langkah = aman(() => {
      for (let i = 0; i < satu.cepat; i++) satu.tiruan.langkah(LANGKAH_MS / 1000);
    });
    const detak = setInterval(langkah, LANGKAH_MS);
    berjalan.set(server, satu);
    return {
      ...satu.tiruan,
      tutup() {
        clearInterval(detak);
        berjalan.delete(server);
      },
    };
  };

  return { bukaDunia, cari: (server: unknown) => berjalan.get(server) };
}

export type TiruanRoblox = ReturnType<typeof buatTiruanRoblox>;
