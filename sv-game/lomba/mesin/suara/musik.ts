import type { AudioAset, OpsiPutar } from '../../../runtime/kanvas/audio';
import { birama, buatPutaran, type Putaran } from '../../../shared/suara/pemutar/putaran';
import { mainkan } from '../../../shared/suara/resep/suara';
import type { BunyiGame, GrafikLomba, KeadaanSuara, StatusSuaraLomba } from './tipe';

/** The groove is scheduled ahead on the audio clock, so that a late timer is not heard. */
const DETAK_MS = 80;
const TATAP = 0.3;
/** Seconds in which the loop fades in and out, and in which the last layer fades out. */
const MASUK = 1.2;
const KELUAR = 0.5;
const KELUAR_AKHIR = 0.45;

interface OpsiMusik {
  game: BunyiGame;
  audio: AudioAset;
  /** The graph while its context runs. */
  berjalan(): GrafikLomba | null;
  boleh(): boolean;
  lomba(): KeadaanSuara | null;
}

/** A race's music: the recorded loop with its layer for the last seconds, or a groove when the file cannot be had. */
export function buatMusikLomba({ game, audio, berjalan, boleh, lomba }: OpsiMusik) {
  const { musik } = game;
  let mau = false;
  let mauAkhir = false;
  let berkas: 'belum' | 'muat' | 'siap' | 'gagal' = 'belum';
  let utama: Putaran | null = null;
  let akhir: Putaran | null = null;
  let pewaktu: ReturnType<typeof setInterval> | null = null;
  let berikut = 0;
  let hitungan = 0;

  async function muat({ ctx }: GrafikLomba) {
    berkas = 'muat';
    berkas = (await audio.muatBufferAudio(ctx, musik.utama)) ? 'siap' : 'gagal';
    if (berkas === 'siap') await audio.muatBufferAudio(ctx, musik.akhir);
  }

  function putar({ ctx, bus }: GrafikLomba, kunci: string, t0: number, opsi: OpsiPutar) {
    const main = (keluar: AudioNode) =>
      audio.putarSumberAudio(ctx, kunci, keluar, { mentah: true, loop: true, ...opsi });
    return buatPutaran(ctx, bus.musik, main, t0);
  }

  function mulaiMusikBerkas(grafik: GrafikLomba) {
    const kini = grafik.ctx.currentTime;
    utama = putar(grafik, musik.utama, kini, { db: game.db(musik.utama) });
    utama?.landai(1, kini, MASUK);
  }

  function lapisAkhirLomba(grafik: GrafikLomba, { t0 }: Putaran) {
    if (!audio.ambilBuffer(grafik.ctx, musik.akhir)) return;
    const kini = grafik.ctx.currentTime;
    const kapan = birama(t0, musik.bar, kini);
    const db = game.db(musik.akhir) + musik.dbAkhir;
    akhir = putar(grafik, musik.akhir, kapan, { db, kapan, offset: musik.awalAkhir(kapan - kini, lomba()) });
    akhir?.landai(1, kapan - 0.02, 0.1);
  }

  function jadwalMusikSintesis() {
    const grafik = berjalan();
    if (!grafik) return;
    const kini = grafik.ctx.currentTime;
    for (; berikut < kini + TATAP; berikut += musik.langkah, hitungan++) {
      // Steps that a throttled timer has missed would all sound at once.
      if (berikut >= kini) mainkan(grafik.panggung, musik.ketuk(hitungan, mauAkhir), berikut, () => grafik.bus.musik);
    }
  }

  /** Starts whatever is wished for and does not play yet. */
  function usahakan() {
    const grafik = berjalan();
    if (!grafik || !mau || pewaktu !== null || !boleh()) return;
    if (berkas === 'belum') void muat(grafik);
    if (berkas === 'gagal') {
      berikut = grafik.ctx.currentTime + 0.1;
      pewaktu = setInterval(jadwalMusikSintesis, DETAK_MS);
    }
    if (berkas === 'siap' && !utama) mulaiMusikBerkas(grafik);
    if (utama && mauAkhir && !akhir) lapisAkhirLomba(grafik, utama);
  }

  /** The wishes stay. */
  function hentikanMusikLomba(kini: number) {
    if (pewaktu !== null) clearInterval(pewaktu);
    utama?.padamkan(kini, KELUAR);
    akhir?.padamkan(kini, KELUAR);
    pewaktu = null;
    utama = null;
    akhir = null;
  }

  return {
    usahakan,
    hentikan: hentikanMusikLomba,
    minta(on: boolean, kini: number) {
      mau = on;
      if (on) usahakan();
      else hentikanMusikLomba(kini);
    },
    mintaAkhir(on: boolean, kini: number) {
      mauAkhir = on;
      if (on) return usahakan();
      akhir?.padamkan(kini, KELUAR_AKHIR, KELUAR_AKHIR);
      akhir = null;
    },
    status(): StatusSuaraLomba['musik'] {
      if (utama) return akhir ? 'berkas+akhir' : 'berkas';
      return pewaktu === null ? 'mati' : 'sintesis';
    },
  };
}
