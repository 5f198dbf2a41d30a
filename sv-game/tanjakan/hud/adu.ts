/*
 * Draws the duel of the two teams from the state that update receives. That state feeds the bar,
 * and its optional moment feeds the countdown, the cards and the result in the middle of the
 * screen. Values go through small writers made with saatBerubah, while changes of the moment's
 * phase are tracked here in faseLalu. Chips on the road come separately through jalur, and only
 * while the last update said that a duel is on.
 */
import { tulisAkhirNama } from '../../runtime/hud/penulis';
import { AKSI_TANJAKAN } from '../../shared/tanjakan/tabel';
import { DAFTAR_TIM, type Tim } from '../../shared/tim';
import type { KartuAdu, KeadaanAdu, KeadaanMomen } from '../tipe';
import { fmtAngka, potongNama } from './ikon';
import type { AksiTampil } from './kartu-aksi';
import { cariItem, type KonteksHud } from './konteks';
import { saatBerubah } from './saat-berubah';
import { tandaiHalaman } from './tanda-halaman';

const LABEL_PANAS = ['', 'GESEK', 'PANAS', 'MEMBARA', 'MENDIDIH', 'PUNCAK'];
/**
 * Indexed by level, so levels 0 and 1 leave the screen undimmed and level 3 gives 0.24.
 */
const GELAP = [0, 0, 0.12, 0.24, 0.34, 0.42];
const KELILING_CINCIN = 176;
const MAKS_CHIP = 6;
const LAMA_CHIP_MS = 1600;

const tanda = (tim: Tim) => (tim === 'maju' ? '+' : '−');

/** What the bar calls out to the viewers. */
export function ajakanAdu({ lv = 0, fm = 0.5, butuh = 0 }: KeadaanAdu, momen: KeadaanMomen | null): string {
  // The order decides: a moment outranks the top level, which outranks the balance. An fm of 0.7
  // at level 2 calls the mundur team to catch up, even when few gifts are missing for the next
  // level.
  if (momen) return momen.fase === 'intro' ? 'ADU KUAT dimulai!' : `${momen.sisa} detik lagi`;
  if (lv >= 5) return 'PUNCAK! Tahan terus!';
  if (fm > 0.62) return 'Tim mundur, kejar!';
  if (fm < 0.38) return 'Tim maju, kejar!';
  // Up to nine missing gifts are counted out; from ten on only the next level is named.
  if (butuh > 0) return butuh <= 9 ? `${butuh} gift lagi ke Lv ${lv + 1}!` : `Menuju Lv ${lv + 1}`;
  return 'Masih seimbang';
}

/**
 * Stands in when the bar must be shown in 'atur' mode without a duel.
 */
const NETRAL: KeadaanAdu = {
  on: false,
  lv: 0,
  fm: 0.5,
  mJ: 0,
  mM: 0,
  kJ: '',
  kM: '',
  nJ: '',
  nM: '',
  butuh: 0,
  momen: null,
};

/** The duel of both teams: its bar, its moment in the middle of the screen, and the gifts that travel its road. */
export function buatAdu(k: KonteksHud) {
  const bilah = k.el('h-adu');
  const jalan = k.el('adu-jalan');
  const chips = k.el('adu-chips');
  const layar = k.el('h-adu-layar');
  const kilat = k.el('adu-kilat');
  const kartuMomen = k.el('adu-momen');
  const permainan = k.mode === 'game';
  let aktif = false;
  let faseLalu = '';

  const isiTeks = (el: Element) =>
    saatBerubah((teks: string) => {
      el.textContent = teks;
    });
  const kelas = (el: HTMLElement, nama: string) => saatBerubah((on: boolean) => void el.classList.toggle(nama, on));

  const buatSisi = (tim: Tim) => {
    const di = (kelas: string) => bilah.querySelector<HTMLElement>(kelas)!;
    const img = di(`.adu-img.${tim}`) as HTMLImageElement;
    const meter = di(`.adu-sisi.${tim} .adu-m`);
    const terkuat = di(`.adu-kuat.${tim}`);
    return {
      meter: saatBerubah((m: number) => {
        meter.textContent = `${tanda(tim)}${fmtAngka(m)} m`;
      }),
      gambar: saatBerubah((kind: string) => {
        // An unknown kind hides the picture and leaves its old source alone.
        const dikenal = Object.hasOwn(AKSI_TANJAKAN, kind);
        img.hidden = !dikenal;
        if (dikenal) img.src = k.alamatAksi(kind);
      }),
      kuat: saatBerubah((nama: string) => {
        tulisAkhirNama(terkuat, nama && 'Terkuat: ', potongNama(nama, 14));
      }),
    };
  };
  const sisi = { maju: buatSisi('maju'), mundur: buatSisi('mundur') };

  const tampil = kelas(bilah, 'tampil');
  const adaMomen = kelas(bilah, 'momen');
  const layarMomen = kelas(layar, 'momen');
  const temu = saatBerubah((fm: number) => jalan.style.setProperty('--temu', `${(fm * 100).toFixed(1)}%`));
  const pip = [...bilah.querySelectorAll('.adu-pip')];
  const tulisLevel = isiTeks(k.el('adu-lv'));
  const level = saatBerubah((lv: number) => {
    // Level 0 is written as Lv 1 with no pip lit, while data-lv keeps the true 0. Levels above 5
    // reuse the last label.
    const nyata = Math.max(1, lv);
    bilah.dataset.lv = String(lv);
    bilah.style.setProperty('--lvk', String(nyata));
    for (const [i, el] of pip.entries()) el.classList.toggle('nyala', i < lv);
    tulisLevel(`Lv ${nyata} · ${LABEL_PANAS[nyata] ?? LABEL_PANAS[5]}`);
  });
  const ajak = isiTeks(k.el('adu-ajak'));
  const sisa = isiTeks(k.el('aj-sisa'));
  const cincin = k.el('am-cincin');
  const putar = saatBerubah((p: number) => {
    // The offset grows with p: 0.25 gives 44.0 of 176.
    cincin.style.strokeDashoffset = (KELILING_CINCIN * p).toFixed(1);
  });
  const gelap = saatBerubah((nilai: number) => layar.style.setProperty('--gelap', String(nilai)));

  function perbaruiBilah(adu: KeadaanAdu, momen: KeadaanMomen | null) {
    temu(adu.fm ?? 0.5);
    level(adu.lv ?? 0);
    adaMomen(momen !== null);
    // While a moment runs, the meters show its own scores in place of the duel's totals. Missing
    // or NaN values count as 0.
    sisi.maju.meter(Math.round(((momen ? momen.sJ : adu.mJ) || 0) * k.skala));
    sisi.mundur.meter(Math.round(((momen ? momen.sM : adu.mM) || 0) * k.skala));
    sisi.maju.gambar(adu.kJ ?? '');
    sisi.mundur.gambar(adu.kM ?? '');
    sisi.maju.kuat(adu.nJ ?? '');
    sisi.mundur.kuat(adu.nM ?? '');
    if (momen) {
      sisa(String(momen.sisa));
      putar(momen.p);
    }
    ajak(ajakanAdu(adu, momen));
  }

  function kilatkan(kuat: number) {
    if (!permainan) return;
    kilat.animate([{ opacity: kuat }, { opacity: 0 }], { duration: 500, easing: 'ease-out' });
  }

  function isiKartu({ tim, ev, kind, by, n }: KartuAdu) {
    const el = kartuMomen.querySelector(`.am-kartu.${tim === 'maju' ? 'kiri' : 'kanan'}`)!;
    const item = cariItem(k.items, ev, kind, tim);
    const gift = k.gambarGift(item && !item.ikon ? item.img : '', 'am-gift');
    el.querySelector('.am-gift')!.outerHTML = gift || '<img class="am-gift" alt="" hidden>';
    el.querySelector('.am-by')!.textContent = potongNama(by || (tim === 'maju' ? 'Tim maju' : 'Tim mundur'), 18);
    const apa = item?.gift || k.namaAksi(kind, tim === 'maju' ? 'bantuan' : 'musuh');
    const banyak = n > 1 ? ` ×${fmtAngka(n)}` : '';
    el.querySelector('.am-ket')!.textContent = `${apa}${banyak} · ${tim === 'maju' ? 'memulai!' : 'membalas!'}`;
  }

  function tulisHasil({ menang, bonus }: KeadaanMomen) {
    // Anything but one of the two team names counts as a draw, and a draw never shows a bonus.
    const seri = menang !== 'maju' && menang !== 'mundur';
    k.el('am-hasil').textContent = seri ? 'SAMA KUAT!' : `TIM ${menang.toUpperCase()} MENANG!`;
    const el = k.el('am-bonus');
    // The bonus is scaled like the meters: 30 at a scale of 2 is written as 60, with a plus for
    // maju and a minus for mundur.
    const dapat = bonus > 0 && !seri ? `BONUS ${tanda(menang)}${fmtAngka(bonus * k.skala)} m` : '';
    el.textContent = dapat || (seri ? 'Adu lagi!' : '');
    el.hidden = el.textContent === '';
  }

  function perbaruiMomen(momen: KeadaanMomen | null) {
    const fase = momen?.fase ?? '';
    // Updates come far more often than phases change; without this return the flash and the card
    // texts would start again each time.
    if (fase === faseLalu) return;
    // The cards are also filled when the first phase seen is a later one, as when a page opens in
    // the middle of a duel.
    if (momen && (fase === 'intro' || faseLalu === '')) momen.kartu.forEach(isiKartu);
    if (fase === 'intro') kilatkan(0.6);
    if (momen && fase === 'hasil') {
      kilatkan(0.9);
      tulisHasil(momen);
    }
    faseLalu = fase;
    tandaiHalaman('adu', momen !== null);
    tandaiHalaman('duel', fase === 'duel');
    // Setting the whole class name drops the classes of the phase before.
    kartuMomen.className = momen ? `adu-momen tampil fase-${fase} menang-${momen.menang || 'x'}` : 'adu-momen';
  }

  return {
    /** A duel is on, so the board gives way to its bar. */
    aktif: () => aktif,
    update(adu: KeadaanAdu | null) {
      aktif = adu?.on === true;
      tampil(aktif || k.mode === 'atur');
      const momen = adu?.momen ?? null;
      // In the result phase the bar goes back to the duel's totals and the layer loses its moment
      // class, while perbaruiMomen still gets the moment to show the result.
      const berjalan = momen && momen.fase !== 'hasil' ? momen : null;
      if (aktif || k.mode === 'atur') perbaruiBilah(adu ?? NETRAL, berjalan);
      gelap(permainan && aktif ? (GELAP[adu?.lv ?? 0] ?? 0) : 0);
      layarMomen(permainan && berjalan !== null);
      perbaruiMomen(momen);
    },
    /** Sends a push down the duel's road. */
    jalur({ sisi: tim, item, by }: AksiTampil) {
      // A push beyond six chips is dropped, not queued; each chip frees its place after 1600 ms.
      if (!aktif || chips.childElementCount >= MAKS_CHIP) return;
      const chip = document.createElement('span');
      chip.className = `adu-chip ${tim}`;
      // The picture is set before the name is appended, since innerHTML replaces all content. The
      // name goes in as a text node, so it is not parsed as markup.
      chip.innerHTML = item && !item.ikon ? k.gambarGift(item.img, '') : '';
      chip.append(potongNama(by || 'Penonton', 10));
      chips.append(chip);
      setTimeout(() => chip.remove(), LAMA_CHIP_MS);
    },
    /** The pictures of the strongest kinds are written anew, in the look in use. */
    segarkanGambar() {
      for (const tim of DAFTAR_TIM) sisi[tim].gambar.lupa();
    },
  };
}
