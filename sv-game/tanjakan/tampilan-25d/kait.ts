// The view's parts, and the hooks through which the core drives them.
import { TEMA_LANGIT } from '../../shared/tanjakan/tabel-25d';
import { VARIAN_HOST } from '../hud/ikon';
import { BENSIN_JERIKEN } from '../inti/langkah';
import { ADEGAN_25, gambarLatarTunggu, mulaiBingkai25, RENDER_25 } from '../kanvas';
import type { MikserSuara } from '../kanvas/suara';
import type { KaitTampilan, KonteksInti, RodaMobil } from '../tipe';
import { buatPendorong25 } from './baris';
import { perbaruiKamera25, setelUlangKamera } from './kamera';
import { buatDunia25 } from './klasik/dunia';
import { buatHost25 } from './klasik/host';
import { buatPartikel25 } from './klasik/partikel';
import { buatMomen25 } from './momen';
import { type Bagian25, buatPenggambar25 } from './penggambar';

const TEKS_JERIKEN = { teks: `+${BENSIN_JERIKEN}% bensin`, dz: 1, grav: 0, umur: 1.4, ukuran: 26, warna: '#7DFF8A' };
const TETES_JERIKEN = { v: 0.4, z: 0.6, laju: 2, umur: 0.6, ukuran: 7, warna: '#F2B233', grav: 10 };
/** The speed at which the engine is loudest, m/s. */
const LAJU_MESIN_PENUH = 38;
const TANPA_KENDARAAN = Object.freeze({});

const selip = (roda: RodaMobil) => roda.selip;

/**
 * The engine's level is fixed at 0.75 in a burnout; otherwise it follows the speed, so 19 m/s
 * gives 0.5 and 38 m/s or more gives 1. Slip counts only with the gas on, except in a burnout. The
 * music's level is held between 1 and 3, and a rumble below 0.01 becomes exactly 0.
 */
function bunyikanLatar({ G, S, car, adu, effects }: KonteksInti, suara: MikserSuara) {
  if (!car) return;
  const { gas, burnout } = G.st;
  const level = burnout ? 0.75 : Math.min(1, Math.hypot(car.vx, car.vy) / LAJU_MESIN_PENUH);
  suara.mesin(level, gas || burnout, (gas && car.roda.some(selip)) || burnout);
  suara.musik(true, Math.min(3, Math.max(1, adu.st.lv)));
  suara.gemuruh(adu.st.I < 0.01 ? 0 : adu.st.I);
  suara.kendaraan(S.fase === 'hasil' ? TANPA_KENDARAAN : effects.kendaraan());
}

export interface OpsiKait25 {
  suara?: MikserSuara | null;
  rekam?: boolean;
}

export function buatKait25(inti: KonteksInti, { suara, rekam }: OpsiKait25): Bagian25 & { kait: KaitTampilan } {
  const { G } = inti;
  const partikel = buatPartikel25();
  const host = buatHost25(inti);
  const dunia = buatDunia25(inti);
  const pendorong = buatPendorong25(inti, host, partikel);
  const momen = buatMomen25({ inti, suara, rekam, host, dunia, partikel });
  // Adds the moments' actor painters to the rows' own table; under an equal key the moment's
  // painter wins.
  Object.assign(pendorong.gambarAktor, momen.gambarAktor);
  const bagian = { partikel, host, dunia, pendorong, momen };
  const gambarDunia = buatPenggambar25(bagian);

  // One frame. The camera goes first because the steps after it work with the position it gives
  // the shown car, and the picture is drawn only once everything has moved. Without a drawing
  // context the parts still age, so the shows keep their timing.
  function gambar(dt: number) {
    mulaiBingkai25(dt);
    const semula = host.u();
    perbaruiKamera25(inti, host, dt);
    // The rows are told how far the host moved in the camera step: from 100 to 100.3 they get 0.3.
    pendorong.ikutHost(host.u() - semula);
    host.perbarui(dt, partikel);
    pendorong.perbaruiHantu(dt);
    partikel.perbarui(dt);
    momen.perbarui(dt);
    momen.finis(dt);
    if (RENDER_25.g) (ADEGAN_25.siapGambar ? gambarDunia : gambarLatarTunggu)(RENDER_25.g);
    pendorong.label();
    G.hud.update?.(inti.keadaanHud());
    if (suara) bunyikanLatar(inti, suara);
    // The queue is emptied before its jobs run, so a job that queues another one leaves it for the
    // next frame.
    if (G.setelahGambar.length) for (const kerja of G.setelahGambar.splice(0)) kerja();
  }

  const kait: KaitTampilan = {
    pasangLintasan({ track, gaya }) {
      dunia.pasang({ track });
      ADEGAN_25.gaya = gaya;
    },
    ronde({ tema }) {
      ADEGAN_25.temaKunci = tema.kunci;
      // A theme without a sky of its own gets the one of rumput.
      ADEGAN_25.tema = TEMA_LANGIT[tema.kunci] ?? TEMA_LANGIT.rumput;
      // Emptied in place, so whoever holds these arrays sees them empty too.
      ADEGAN_25.hantu.length = ADEGAN_25.genangan.length = 0;
      setelUlangKamera(inti);
      partikel.hapus();
      momen.ronde();
    },
    finish(gaya) {
      ADEGAN_25.gaya = gaya;
    },
    mobil(id) {
      // An unknown id falls back to mbg; hasOwn also turns down inherited names such as toString.
      ADEGAN_25.mobil = Object.hasOwn(VARIAN_HOST, id) ? id : 'mbg';
    },
    sinematik(on) {
      ADEGAN_25.sinematik = on;
    },
    varian: () => ADEGAN_25.mobil,
    jerikenDiambil(_indeks, { x }) {
      suara?.bunyi('tnGlug');
      partikel.pancarDi('teks', TEKS_JERIKEN, x, 0.4, 2.6);
      // Copied, so that the position of one can does not stay in the shared options.
      partikel.sembur('tetes', 8, { ...TETES_JERIKEN, u: x });
    },
    hasil: (...isi) => momen.hasil(...isi),
    win: (delta, nama) => momen.win(delta, nama),
    belumDibaca: () => momen.belumDibaca(),
    susulkan: (kabar) => momen.susulkan(kabar),
    lanjut: (meter) => momen.lanjut?.(meter),
    pulih: () => setelUlangKamera(inti),
    bersihkan: () => momen.bersihkan(),
    picu: (...isi) => momen.picu(...isi),
    aktor: momen.aktor,
    pendorong: pendorong.kait,
    adu: momen.adu,
    gambar,
  };
  return { kait, ...bagian };
}
