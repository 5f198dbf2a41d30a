import { jepit } from '../../../shared/bersih/saring';
import { AKSI_ZOMBI, type TimZombi } from '../../../shared/zombi/aksi';
import { teksEfekZombi } from '../../aksi/info';
import { aturGaya, penulisKelas, tambah } from '../elemen';
import type { UkuranHud } from '../ukuran';
import { buatMuka, buatSaklar, type Lingkungan, PENONTON_LAIN, tulisPas } from './bagian';
import { buatKonfeti } from './hiasan';
import { letakKartu } from './letak';
import { type IsiKartu, TINGKAT_MEGA } from './permintaan';

/** A stage card while it shows. Times are seconds since it was shown. */
export interface KartuPanggungZombi extends IsiKartu {
  readonly rupa: RupaPanggung;
  keadaan: 'masuk' | 'tahan' | 'jeda' | 'keluar';
  lajur: 0 | 1;
  t: number;
  /** The ends of its hold, its pause (0 without one) and its whole action, and the start of its exit. */
  dur: number;
  jeda: number;
  total: number;
  tK: number;
  duel: boolean;
  /** The last second of the top tier's pause. */
  akhir: boolean;
  /** A ribbon in the upper lane stands where its pause pill would. */
  pilTutup: boolean;
}

/** By tier from 3; sizes in card units, the angle in degrees. */
const GAYA_KARTU_ZOMBI = [
  [34, 0.75, 64, 13, 11, 5.2, 3.6, 60, 0.55, 0, 0],
  [40, 0.78, 70, 14, 11.5, 5.6, 3.8, 45, 0.65, 0, 0],
  [52, 0.8, 86, 15, 12, 6.2, 4, 22.5, 0.8, 0.3, 0],
  [60, 0.84, 90, 16, 12, 6.6, 4.1, 22.5, 0.85, 0.36, 8],
  [64, 0.88, 90, 16, 12.5, 6.6, 4.1, 18, 0.9, 0.4, 10],
  [68, 0.92, 92, 16.5, 13, 6.8, 4.2, 18, 0.95, 0.44, 12],
  [71, 0.96, 92, 16.5, 14, 6.8, 4.2, 15, 1, 0.47, 14],
  [75, 1, 94, 17, 16, 7, 4.3, 12, 1, 0.5, 16],
].map(([stiker, faktor, lebar, tinggi, foto, hurufNama, hurufBaris, sudut, sinar, vinyet, konfeti]) => ({
  ukuran: { stiker, faktor, lebar, tinggi },
  css: { stiker, lebar, tinggi, sudut, 'foto-tingkat': foto, 'pekat-sinar': sinar, 'pekat-vinyet': vinyet },
  ruang: lebar - foto - 3,
  hurufNama,
  hurufBaris,
  konfeti,
}));

/** Seconds after which the top tier's sticker draws back: its ride opens with what the viewer has paid for. */
const SAAT_MENEPI = 0.8;

function teksMega(tingkatGaya: number) {
  if (tingkatGaya === 10) return 'AKSI PUNCAK MEGA';
  return tingkatGaya >= 8 ? 'AKSI SUPER MEGA' : 'AKSI MEGA';
}

const UJUNG_PITA =
  '<svg class="zb-pita-ujung" viewBox="0 0 12 12" preserveAspectRatio="none" aria-hidden="true"><path d="M12 0H0l4 6-4 6h12Z" vector-effect="non-scaling-stroke"/></svg>';
const ISI_PIL =
  '<b>JEDA SEBENTAR</b> · semua aksi tetap dihitung<div class="zb-pil-alur"><div class="zb-pil-isi"></div></div>';

export interface RupaPanggung {
  /** A team's big ribbon, or else one of the side ribbons. */
  readonly besar: boolean;
  tampil(kartu: KartuPanggungZombi): void;
  /** Writes what has changed of the card. */
  segarkan(kartu: KartuPanggungZombi, usai: boolean): void;
  mulaiJeda(kartu: KartuPanggungZombi): void;
  sembunyikan(): void;
}

/** The elements of one ribbon with its sticker. With a team it is that team's big one. */
export function buatRupaPanggung(
  induk: HTMLElement,
  lingkungan: Lingkungan,
  hud: UkuranHud,
  timBesar?: TimZombi,
): RupaPanggung {
  const besar = timBesar !== undefined;
  const el = tambah(induk, 'zb-adegan', '<div class="zb-adegan-vinyet"></div>');
  const letakStiker = tambah(el, 'zb-stiker-letak', '<div class="zb-sinar"></div><div class="zb-roda"></div>');
  const stiker = tambah(tambah(letakStiker, 'zb-stiker-gerak'), 'zb-stiker');
  const letakPita = tambah(el, 'zb-pita-letak');
  const tampakkanKonfeti = timBesar && buatKonfeti(letakPita, timBesar);
  tambah(letakPita, 'zb-pijar');
  const pita = tambah(letakPita, 'zb-pita', `${UJUNG_PITA}${UJUNG_PITA}<div class="zb-pita-badan"></div>`);
  const muka = buatMuka(pita, lingkungan, 'zb-bergaris');
  const mega = tambah(pita, 'zb-mega');
  tambah(letakPita, 'zb-pil', ISI_PIL);
  const saklar = buatSaklar(el, lingkungan);
  const tandaiDuel = penulisKelas(el, 'zb-duel');
  const tandaiAkhir = penulisKelas(el, 'zb-akhir');
  const tandaiPilTutup = penulisKelas(el, 'zb-pil-tutup');
  let gaya = GAYA_KARTU_ZOMBI[0];
  /** What it was last placed for. */
  const ditaruh = { susunan: -1, lebar: 0, tinggi: 0 };
  el.classList.add(besar ? 'zb-besar' : 'zb-samping');

  function taruh({ tim, lajur, duel, tingkat, jeda, t }: KartuPanggungZombi, usai: boolean) {
    const berjeda = jeda > 0;
    const menepi = tingkat === 10 && berjeda && t >= SAAT_MENEPI;
    const susunan = lajur + (duel ? 2 : 0) + (menepi ? 4 : 0) + (berjeda ? 8 : 0) + (usai ? 16 : 0);
    if (susunan === ditaruh.susunan && hud.lebar === ditaruh.lebar && hud.tinggi === ditaruh.tinggi) return;
    Object.assign(ditaruh, { susunan, lebar: hud.lebar, tinggi: hud.tinggi });
    const letak = letakKartu({ tim, besar, lajur, duel, menepi, berjeda, usai }, gaya.ukuran, hud);
    el.dataset.lajur = String(lajur);
    letakPita.style.transform = letak.pita;
    letakStiker.style.transform = letak.stiker;
  }

  function tampil(kartu: KartuPanggungZombi) {
    const { kind, tim, tingkat, meter, nama } = kartu;
    const tingkatGaya = besar ? jepit(tingkat, 5, 10) : jepit(tingkat, 3, 4);
    gaya = GAYA_KARTU_ZOMBI[tingkatGaya - 3];
    const { css, ruang, hurufNama, hurufBaris, konfeti } = gaya;
    ditaruh.susunan = -1;
    saklar.ulangi(kartu.keadaan);
    el.classList.toggle('zb-lapar', tim === 'lapar');
    el.classList.toggle('zb-kebun', tim === 'kebun');
    el.classList.toggle('zb-emas', tingkat >= TINGKAT_MEGA);
    el.dataset.tingkat = String(tingkatGaya);
    aturGaya(el, css);
    mega.textContent = tingkat >= TINGKAT_MEGA ? teksMega(tingkatGaya) : '';
    tampakkanKonfeti?.(konfeti);
    tulisPas(muka.siapa, nama || PENONTON_LAIN, ruang, [hurufNama, 0.56, 0.68]);
    tulisPas(muka.apa, `${AKSI_ZOMBI[kind].label} · ${teksEfekZombi(kind, meter)}`, ruang, [hurufBaris, 0.53, 0.68]);
    muka.mulai(kartu);
    lingkungan.isiStiker(stiker, kind);
  }

  return {
    besar,
    tampil,
    segarkan(kartu, usai) {
      saklar.atur(kartu.keadaan);
      taruh(kartu, usai);
      tandaiDuel(kartu.duel);
      tandaiAkhir(kartu.akhir);
      tandaiPilTutup(kartu.pilTutup);
      muka.segarkan(kartu);
    },
    mulaiJeda({ t, jeda }) {
      aturGaya(el, { 'bagian-jeda': (jeda - t) / jeda, 'sisa-jeda': `${Math.max(0.1, jeda - t).toFixed(2)}s` });
    },
    sembunyikan: () => saklar.atur('mati'),
  };
}
