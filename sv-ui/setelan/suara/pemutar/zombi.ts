/*
 * Plays previews through a synthesizer module that is imported on first need. Loading happens
 * once, whichever method asks first, and the engine then takes the last level that atur left. A
 * counter of stops lets a sound that is loading or delayed notice that henti came in between.
 */
import type { SetelanSuara } from '../../../../sv-game/shared/suara';
import { adalahKindZombi } from '../../../../sv-game/shared/zombi/aksi';
import type { SuaraZb } from '../../../../sv-game/shared/zombi/suara';
import type { PemutarGame } from './tipe';

const LAMA_COBA_MUSIK_ZB = 8000;

/** Hantu Bekal has no files: its own synthesiser plays. */
export function buatPemutarZombi(): PemutarGame {
  let janji: Promise<SuaraZb | undefined> | undefined;
  let mesin: SuaraZb | undefined;
  let level: SetelanSuara | undefined;
  let akhirMusik: ReturnType<typeof setTimeout> | undefined;
  /** Counts the stops. */
  let giliran = 0;

  function muat() {
    // A failed import is kept as undefined, so bunyi answers false from then on.
    janji ??= import('../../../../sv-game/shared/zombi/suara').then(
      ({ createSuaraZb }) => {
        mesin = createSuaraZb();
        if (level) mesin.atur(level);
        return mesin;
      },
      () => undefined,
    );
    return janji;
  }

  function putar(suara: SuaraZb, kunci: string) {
    // Drops two letters and lowers the next: zbKena becomes kena.
    const nama = kunci.charAt(2).toLowerCase() + kunci.slice(3);
    if (adalahKindZombi(nama)) return suara.aksi(nama);
    if (nama !== 'musik') return suara.momen(nama);
    // A second tap starts the 8 seconds over; the old timer would cut it short.
    clearTimeout(akhirMusik);
    suara.musik(true);
    akhirMusik = setTimeout(suara.musik, LAMA_COBA_MUSIK_ZB, false);
  }

  return {
    siap: () => mesin?.buka(),
    sumber: muat,
    muatSemua: muat,
    atur(baru) {
      level = baru;
      mesin?.atur(baru);
    },
    async bunyi(kunci, { tunda = 0 } = {}) {
      const ini = giliran;
      const suara = await muat();
      if (!suara || ini !== giliran) return false;
      suara.buka();
      // Compared again when the timer fires, because henti does not clear this timer.
      setTimeout(() => ini === giliran && putar(suara, kunci), 1000 * tunda);
      return true;
    },
    henti() {
      giliran++;
      clearTimeout(akhirMusik);
      mesin?.diam();
    },
  };
}
