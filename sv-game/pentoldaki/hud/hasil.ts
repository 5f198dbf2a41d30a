/*
 * Shows the card of a round's result and keeps its countdown moving. Showing a result builds the
 * markup once; after that only the footer's text, its hold mark and the bar change, through a
 * writer kept for the current card. Hiding drops both the card and that writer, and a class on the
 * root tells whether a card is up.
 */
import { penulisKelas, penulisTeks, tambah } from '../../runtime/hud/penulis';
import { fmtAngka } from '../../shared/angka';
import { amankanHtml } from '../../shared/hud';
import { TIM_PENTOLDAKI, temaRondePentoldaki } from '../../shared/pentoldaki';
import { DAFTAR_TIM, type Tim } from '../../shared/tim';
import { htmlSpritePentoldaki } from '../ikon';
import type { HasilRondePentoldaki, KeadaanPentoldaki } from '../inti';
import { htmlIkon, htmlMahkota, htmlWajah, IKON_TIM, isiMendatar, penulisBagian } from './bagian';

/**
 * `win` is the line under a normal result; a championship shows its own line instead.
 */
const TEKS_MENANG = {
  maju: { pita: 'TIM PEMBELI MENANG!', baris: 'Gerobak masuk Pasar Malam', win: '▲ naik 1' },
  mundur: { pita: 'GENG OYEN MENANG!', baris: 'Gerobak nyebur ke kolam', win: '▼ turun 1' },
};

function htmlKolom(hasil: HasilRondePentoldaki, tim: Tim): string {
  // The podium is preferred as a whole. An empty list in it does not fall back to `mvp`, but leads
  // to the hint that nobody has sent yet. The first row alone gets a crown.
  const baris = (hasil.podium ?? hasil.mvp)[tim].map(
    ({ nama, av = '', koin }, i) =>
      `<div class="pd-baris mahkota"><span class="pd-nomor">${i + 1}</span>${htmlWajah({ nama, av })}` +
      `<div class="pd-baris-nama" dir="auto">${amankanHtml(nama)}<small>${fmtAngka(koin)} koin</small></div>${i === 0 ? htmlMahkota() : ''}</div>`,
  );
  const kepala = `<div class="pd-tim-kepala">${htmlIkon(IKON_TIM[tim])}${TIM_PENTOLDAKI[tim].nama}</div>`;
  return `<div class="${tim}">${kepala}${baris.join('') || '<div class="pd-tim-petunjuk">belum ada pengirim</div>'}</div>`;
}

function htmlHasil(hasil: HasilRondePentoldaki): string {
  // Viewers' names are escaped wherever they enter this markup, because it is set as HTML.
  const { pemenang, ronde, win, juara, raja } = hasil;
  const teks = TEKS_MENANG[pemenang];
  return [
    `<div class="pd-hasil-pita">${teks.pita}</div>`,
    `<div class="pd-hasil-baris">${teks.baris} · Ronde ${ronde}</div>`,
    juara
      ? `<div class="pd-hasil-win juara">JUARA! WIN ${win}</div>`
      : `<div class="pd-hasil-win">WIN <b>${win}</b> <small>${teks.win}</small></div>`,
    `<div class="pd-hasil-kolom">${DAFTAR_TIM.map((tim) => htmlKolom(hasil, tim)).join('')}</div>`,
    raja
      ? `<div class="pd-hasil-raja">${htmlWajah(raja)}<span class="akhir-nama">Raja Oyen ronde ini · <b dir="auto">${amankanHtml(raja.nama)}</b></span></div>`
      : '',
  ].join('');
}

/** The card's last lines; the result keeps them up to date. */
function buatHitungMundur(kartu: HTMLElement, ronde: number): (S: KeadaanPentoldaki) => void {
  // Worked out once per card: the result of round 3 names the theme of round 4. It comes back when
  // a hold is lifted.
  const berikut = `Ronde berikut: ${temaRondePentoldaki(ronde + 1).nama}`;
  const kaki = tambah(kartu, 'pd-hasil-kaki');
  const baris = penulisTeks<string>(tambah(kaki, '', berikut));
  const ditahan = penulisKelas(tambah(kaki, 'pd-hasil-tahan', 'DITAHAN'), 'on');
  const sisa = penulisBagian(tambah(tambah(kartu, 'pd-alur'), 'pd-isi'), isiMendatar);
  return ({ tahan, faseT, A }) => {
    baris(tahan ? 'Ronde berikut ditahan host' : berikut);
    ditahan(tahan);
    // The bar empties as the pause runs: 2 of 8 gives 0.75. Past the end the value would be
    // negative, but `penulisBagian` holds it at 0.
    sisa(1 - faseT / A.jedaHasil);
  };
}

/** The card of a round's result. */
export function buatHasil(akar: HTMLElement) {
  const el = tambah(akar, 'pd-hasil');
  // Null while no card is up, which turns `perbarui` into a no-op.
  let hitungMundur: ReturnType<typeof buatHitungMundur> | null = null;

  function pasangPiala() {
    const piala = el.querySelector('.pd-hasil-piala');
    // Does nothing without a card. It can be called again while one is showing, and then simply
    // replaces the trophy's content.
    if (piala) piala.innerHTML = htmlSpritePentoldaki('ui.piala-mangkok', 200);
  }

  function sembunyikan() {
    // Without this, later updates would go on writing to the removed card.
    hitungMundur = null;
    el.replaceChildren();
    akar.classList.remove('pd-hasil-on');
  }

  function tampilkan(hasil: HasilRondePentoldaki) {
    // Clears the previous card first, so two never stand together.
    sembunyikan();
    const kartu = tambah(
      el,
      `pd-hasil-kartu ${hasil.pemenang}`,
      `<div class="pd-hasil-piala"></div>${htmlHasil(hasil)}`,
    );
    // Appends the footer and the bar, so it has to follow the card's own markup to come last.
    hitungMundur = buatHitungMundur(kartu, hasil.ronde);
    pasangPiala();
    akar.classList.add('pd-hasil-on');
  }

  return {
    tampilkan,
    sembunyikan,
    pasangPiala,
    perbarui(S: KeadaanPentoldaki) {
      // `faseT` is measured against the result's pause, so the bar is moved in that phase only. A
      // card still standing afterwards keeps its last state until it is hidden.
      if (S.fase === 'hasil') hitungMundur?.(S);
    },
  };
}
