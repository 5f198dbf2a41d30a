// The two bars and the distance rail.
import { fmtAngka } from '../../shared/angka';
import { jepit } from '../../shared/bersih/saring';
import { JARAK_LARI_ZOMBI } from '../../shared/zombi/aksi';
import type { KeadaanZombi } from '../inti/tipe';
import { bilaBerubah, penulisHtml, penulisKelas, penulisTeks, tambah } from './elemen';
import { IKON_HUD_ZOMBI, IKON_PINTU_ZOMBI } from './ikon';

/** The door by its remaining share of HP: 0 whole, 1 cracked, 2 half open, 3 broken. */
export function tahapPintuZombi(rasio: number): number {
  // The limits belong to the worse stage: 0.6 is already cracked and 0.3 half open, while 0.61 is
  // still whole.
  if (rasio <= 0) return 3;
  if (rasio <= 0.3) return 2;
  return rasio <= 0.6 ? 1 : 0;
}

/** Coins, HP and stamina: rounded up, so that what is left never reads 0. */
export const fmtKeAtas = (nilai: number): string => fmtAngka(Math.max(0, Math.ceil(nilai)));

/**
 * The warning runs from 0.3 down to just above 0. An empty bar counts as 'aman' again, since there
 * is nothing left to warn of.
 */
function tingkatBahaya(rasio: number) {
  if (rasio <= 0 || rasio > 0.3) return 'aman';
  return rasio <= 0.1 ? 'cepat' : 'pelan';
}

/**
 * A maximum of 0 gives a full bar instead of a division by zero, so a state without HP does not
 * show a broken door.
 */
const rasioDari = (nilai: number, maks: number) => (maks > 0 ? jepit(nilai / maks, 0, 1) : 1);

function buatBilah(akar: HTMLElement, kelas: string, judul: string, ikon: string) {
  const el = tambah(akar, `zb-meter ${kelas}`, `<div class="zb-meter-judul">${judul}</div>`);
  const bilah = tambah(el, 'zb-bilah');
  const isi = tambah(tambah(bilah, 'zb-bilah-alur'), 'zb-bilah-isi');
  const tulisAngka = penulisTeks(tambah(bilah, 'zb-bilah-angka'), fmtKeAtas);
  const tulisIkon = penulisHtml(tambah(bilah, 'zb-bilah-ikon'));
  const tulisRasio = bilaBerubah((rasio: number) => {
    isi.style.transform = `scaleX(${rasio.toFixed(3)})`;
    bilah.dataset.bahaya = tingkatBahaya(rasio);
  });
  function tulis(nilai: number, maks: number) {
    // Rounded before the writer sees it, so that 411.2 and 411.9 are the same value, 412, and a
    // slow drain does not count as a change in every frame.
    tulisAngka(Math.ceil(nilai));
    tulisRasio(rasioDari(nilai, maks));
  }
  tulisIkon(ikon);
  // The bar stands full until the first state is written.
  tulis(1000, 1000);
  return { el, tulis, tulisIkon };
}

/** Seconds by which the rail follows the zombie. */
const LAMA_REL = 0.2;

function buatRel(akar: HTMLElement) {
  const el = tambah(akar, 'zb-rel', `<div class="zb-rel-rumah">${IKON_HUD_ZOMBI.rumah}</div>`);
  const jalur = tambah(el, 'zb-rel-jalur');
  const isi = tambah(tambah(jalur, 'zb-rel-alur'), 'zb-rel-isi');
  const penanda = tambah(jalur, 'zb-rel-penanda', IKON_HUD_ZOMBI.zombi);
  tambah(el, 'zb-rel-mulai', 'MULAI');
  // Whole thousandths keep tiny movements from touching the style. At 437 the fill is scaled to
  // 0.437 and the marker goes up by 43.7% of its own height, so the marker's box has to be as tall
  // as the track for the two to meet.
  const tulis = bilaBerubah((permil: number) => {
    isi.style.transform = `scaleY(${permil / 1000})`;
    penanda.style.transform = `translateY(${-permil / 10}%)`;
  });
  let tampil = 0;
  // Eased here: a style transition would have to start anew in nearly every frame.
  return (bagian: number, dt: number) => {
    // A frame of 0.05 s closes a quarter of the gap. From 0.2 s on the share is capped at 1, so a
    // long frame lands on the target and does not shoot past it.
    tampil += (bagian - tampil) * Math.min(1, dt / LAMA_REL);
    tulis(Math.round(1000 * tampil));
  };
}

export function buatMeter(akar: HTMLElement): (S: KeadaanZombi, dt: number) => void {
  const pintu = buatBilah(akar, 'zb-pintu', 'Pintu Dapur', IKON_PINTU_ZOMBI[0]);
  const tenaga = buatBilah(akar, 'zb-tenaga', 'Tenaga Zombi', IKON_HUD_ZOMBI.zombi);
  const tandaiOtomatis = penulisKelas(tambah(tenaga.el, 'zb-otomatis', 'otomatis'), 'on');
  const tulisRel = buatRel(akar);
  return (S, dt) => {
    pintu.tulis(S.hpPintu, S.hpPintuMax);
    // The stage is the index into the icons, so their order has to follow the stages 0 to 3.
    pintu.tulisIkon(IKON_PINTU_ZOMBI[tahapPintuZombi(rasioDari(S.hpPintu, S.hpPintuMax))]);
    tenaga.tulis(S.tenaga, S.tenagaMax);
    tandaiOtomatis(S.otomatis && S.aturan.tandaOtomatis && S.fase === 'main');
    tulisRel(rasioDari(S.pos, JARAK_LARI_ZOMBI), dt);
  };
}
