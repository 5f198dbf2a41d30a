// What is always in view: the join pill, the WIN box, the HP bars, the team lists and the rail.
import './papan.css';
import { bilaBerubah, penulisKelas, penulisTeks, tambah, untukNama } from '../../runtime/hud/penulis';
import { fmtAngka } from '../../shared/angka';
import { amankanHtml } from '../../shared/hud';
import { TIM_PENTOLDAKI } from '../../shared/pentoldaki';
import { DAFTAR_TIM, perTim, type Tim } from '../../shared/tim';
import { fmtHpPentoldaki } from '../ikon';
import {
  type BarisPeringkatPentoldaki,
  type IntiPentoldaki,
  type KeadaanPentoldaki,
  type PeringkatTimPentoldaki,
  TOLERANSI,
  type UjungPentoldaki,
} from '../inti';
import { buatWajah, htmlIkon, htmlMahkota, IKON_TIM, isiMendatar, penulisBagian } from './bagian';
import type { LayarHud } from './tipe';

/**
 * How long the pill stays with one team, in the unit of `t`.
 */
const GILIRAN_PIL = 4;
/**
 * Used both to build the rows and to ask the core for viewers, so the two stay in step.
 */
const BARIS_TIM = 3;
/** The share of an end's HP at which it is about to break. */
export const HP_KRITIS = 0.3;

const namaTim = (tim: Tim) => TIM_PENTOLDAKI[tim].nama.toUpperCase();
/**
 * The join words can be changed through `setCara` and end up in `innerHTML`, hence the escaping.
 */
const htmlKetik = ({ cara }: LayarHud, tim: Tim) =>
  `Ketik <b class="${tim}">${amankanHtml(tim === 'maju' ? cara.kataMaju : cara.kataMundur)}</b>`;

function buatPil(layar: LayarHud) {
  const el = tambah(layar.akar, 'pd-pil');
  let tim: Tim = 'maju';
  function segarkan() {
    el.innerHTML = `${htmlKetik(layar, tim)} gabung ${namaTim(tim)}`;
    el.classList.toggle('mati', !layar.cara.komentar);
  }
  // The team is kept outside, so that `segarkan` can rewrite the pill for the same team when the
  // words change between two turns.
  const giliran = bilaBerubah<Tim>((baru) => {
    tim = baru;
    segarkan();
  });
  // At `t` = 5, floor(5 / 4) % 2 is 1, the second team; at 9 it is 0, the first again.
  return { segarkan, perbarui: (t: number) => giliran(DAFTAR_TIM[Math.floor(t / GILIRAN_PIL) % 2]) };
}

function buatWin(akar: HTMLElement) {
  const el = tambah(akar, 'pd-win');
  const win = penulisTeks<number>(tambah(tambah(el, 'pd-win-kini', `${htmlIkon('piala')}WIN`), 'pd-angka', '0'));
  const target = penulisTeks<number>(tambah(tambah(el, 'pd-win-target', htmlIkon('target')), 'pd-angka', '10'));
  return { el, win, target };
}

function buatBilahHp(akar: HTMLElement, ujung: UjungPentoldaki, label: string) {
  const el = tambah(akar, `pd-hp pd-${ujung}`, `<div class="pd-hp-label">${label}</div>`);
  const bilah = tambah(el, 'pd-hp-bilah', htmlIkon(ujung));
  const isi = penulisBagian(tambah(tambah(bilah, 'pd-alur'), 'pd-isi'), isiMendatar);
  const angka = penulisTeks(tambah(bilah, 'pd-angka', '1.000'), fmtHpPentoldaki);
  const kritis = penulisKelas(el, 'kritis');
  function tulis(hp: number, maks: number) {
    // Without a maximum the bar counts as full, which also avoids a division by zero.
    const bagian = maks > 0 ? hp / maks : 1;
    isi(bagian);
    // Rounded up, so that an end with a little HP left does not read 0. The tolerance comes off
    // first, or a tiny arithmetic remainder above 500 would show as 501.
    angka(Math.ceil(hp - TOLERANSI));
    // The tolerance is added here, so that 300 of 1000 HP is critical even if the division lands a
    // hair above 0.3.
    kritis(bagian <= HP_KRITIS + TOLERANSI);
  }
  return { el, tulis };
}

function buatRel(akar: HTMLElement): (bagian: number) => void {
  const el = tambah(akar, 'pd-rel', htmlIkon('gerbang'));
  const jalur = tambah(el, 'pd-rel-jalur');
  const isi = penulisBagian(tambah(tambah(jalur, 'pd-alur'), 'pd-isi'), (bagian) => `scaleY(${bagian})`);
  // The percentage refers to the element's own height: a share of 0.25 lifts it by a quarter of
  // itself. It follows the fill beside it only while it is as tall as the track.
  const tanda = penulisBagian(
    tambah(jalur, 'pd-rel-tanda', htmlIkon('gerobak')),
    (bagian) => `translateY(${-100 * bagian}%)`,
  );
  tambah(el, 'pd-rel-label', 'KOLAM');
  return (bagian) => {
    isi(bagian);
    tanda(bagian);
  };
}

function buatBarisTim(induk: HTMLElement, nomor: number) {
  const el = tambah(induk, 'pd-baris', `<span class="pd-nomor">${nomor}</span>`);
  const wajah = buatWajah(el);
  const nama = penulisTeks<string>(untukNama(tambah(el, 'pd-baris-nama')));
  el.insertAdjacentHTML('beforeend', htmlMahkota());
  const kosong = penulisKelas(el, 'kosong');
  const mahkota = penulisKelas(el, 'mahkota');
  // For an empty place only the class changes; the last name stays in the elements until a viewer
  // takes the row again.
  return (baris: BarisPeringkatPentoldaki | undefined) => {
    kosong(!baris);
    if (!baris) return;
    wajah(baris.nama, baris.av);
    nama(baris.nama);
    mahkota(baris.mahkota);
  };
}

function buatDaftarTim(layar: LayarHud, tim: Tim) {
  const el = tambah(layar.akar, `pd-tim ${tim}`);
  const kepala = tambah(el, 'pd-tim-kepala', htmlIkon(IKON_TIM[tim]) + namaTim(tim));
  const jumlah = penulisTeks(tambah(kepala, 'pd-angka'), fmtAngka);
  const baris = Array.from({ length: BARIS_TIM }, (_, i) => buatBarisTim(el, i + 1));
  const petunjuk = tambah(el, 'pd-tim-petunjuk');
  const tulis = bilaBerubah<PeringkatTimPentoldaki>(({ daftar, total }) => {
    jumlah(total);
    // Runs over the rows, not the list: with one viewer, rows 2 and 3 get undefined and are marked
    // empty.
    for (let i = 0; i < BARIS_TIM; i++) baris[i](daftar[i]);
    petunjuk.hidden = daftar.length > 0;
  });
  // The hint asks for typing only while comments are on and the `ketik` switch is too; otherwise
  // it just says that nobody is there.
  function segarkan() {
    petunjuk.innerHTML = layar.cara.komentar && layar.overlay.ketik ? htmlKetik(layar, tim) : 'belum ada';
  }
  return { el, tulis, segarkan };
}

export function buatPapan(layar: LayarHud) {
  const { akar } = layar;
  const pil = buatPil(layar);
  const kotakWin = buatWin(akar);
  const gerbang = buatBilahHp(akar, 'gerbang', TIM_PENTOLDAKI.maju.ujung);
  const daftar = perTim((tim) => buatDaftarTim(layar, tim));
  const rel = buatRel(akar);
  const gerobak = buatBilahHp(akar, 'gerobak', TIM_PENTOLDAKI.mundur.ujung);

  // Called with the whole state each time. Both bars take their maximum along, as it is part of
  // the state and not fixed at building.
  function perbarui(S: KeadaanPentoldaki, inti: Pick<IntiPentoldaki, 'barisan'>, t: number) {
    pil.perbarui(t);
    kotakWin.win(S.win);
    kotakWin.target(S.A.winTarget);
    gerbang.tulis(S.hpGerbang, S.hpGerbangMax);
    gerobak.tulis(S.hpGerobak, S.hpGerobakMax);
    // The rail wants a share of the track, not metres: 30 of 120 gives 0.25.
    rel(S.pos / S.A.panjang);
    for (const tim of DAFTAR_TIM) daftar[tim].tulis(inti.barisan(tim, BARIS_TIM));
  }

  /** After a change of the join words or the switches. */
  function segarkan() {
    pil.segarkan();
    for (const tim of DAFTAR_TIM) daftar[tim].segarkan();
  }

  // The hints have no text until this has run.
  segarkan();
  // The pins get the elements themselves, not their boxes, and so can measure them anew after the
  // layout changes. The cart's bar and the rail are not among them.
  return { perbarui, segarkan, penghalang: [daftar.maju.el, daftar.mundur.el, gerbang.el, kotakWin.el] };
}
