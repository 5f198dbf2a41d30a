// The passing moments of a race. They run on the wall clock: slow motion does not stretch them.
import { setTeks } from '../../../runtime/hud/kit';
import { bilaBerubah, penulisHtml, tambah } from '../../../runtime/hud/penulis';
import { amankanHtml, fmtAngka } from '../../../shared/hud';
import { NAMA_SISI_PACU, type SisiPacu } from '../../../shared/pacu';
import type { DataHasilPacu, HudLomba } from '../inti/tipe';
import { SISI_HUD } from '../tetapan';
import { buatPewaktu, letup, sembunyikan } from './dasar';

/**
 * Counts those that wait, not the one on show, so up to five can be pending in all. Further ones
 * are dropped.
 */
const SPANDUK_ANTRE_MAKS = 4;

/**
 * Shows banners one after another. The returned function queues a text, and `berikut` takes the
 * next one and plans its own next run until the queue is empty.
 */
export function buatSpanduk(hud: HTMLElement): HudLomba['spanduk'] {
  const el = sembunyikan(tambah(hud, 'lp-spanduk'));
  const antre: [teks: string, gaya: string][] = [];
  function berikut() {
    const isi = antre.shift();
    // An empty queue hides the element and ends the chain of timers; hidden then means idle.
    el.hidden = !isi;
    if (!isi) return;
    el.textContent = isi[0];
    el.className = `lp-spanduk ${isi[1]}`;
    letup(el, 0.6, 300);
    // The time is fixed as the banner appears: 1.6 s if others already wait, otherwise 2.2 s, even
    // if one joins later.
    setTimeout(berikut, antre.length > 0 ? 1600 : 2200);
  }
  return (teks, gaya = '') => {
    if (antre.length < SPANDUK_ANTRE_MAKS) antre.push([teks, gaya]);
    // While a banner shows, its timer is still pending. Calling `berikut` then would start a
    // second chain and cut the banner short.
    if (el.hidden) berikut();
  };
}

export function buatHitung(hud: HTMLElement): HudLomba['hitung'] {
  const el = sembunyikan(tambah(hud, 'lp-hitung'));
  const tutup = buatPewaktu();
  return (nilai) => {
    // Comes first, so that the hiding planned for an earlier word cannot take away a number shown
    // after it.
    tutup.batal();
    el.hidden = nilai === undefined;
    if (el.hidden) return;
    el.textContent = String(nilai);
    letup(el, 1.8, 350);
    // `toggle` returns whether the class is now on. A word therefore hides itself after 1.1 s,
    // while a number stays until the next call.
    if (el.classList.toggle('kata', typeof nilai === 'string')) tutup.nanti(1100, () => sembunyikan(el));
  };
}

/** The seconds in which a team can still be saved; 0 hides them. */
export function buatSelamatkan(hud: HTMLElement): HudLomba['selamatkan'] {
  const el = sembunyikan(tambah(hud, 'lp-selamat'));
  const warnai = bilaBerubah<SisiPacu>((tim) => {
    el.className = `lp-selamat ${SISI_HUD[tim]}`;
  });
  const tulis = bilaBerubah<string>((isi) => {
    el.hidden = isi === '';
    el.innerHTML = isi;
  });
  return (tim, detik) => {
    warnai(tim);
    tulis(detik > 0 ? `SELAMATKAN ${tim.toUpperCase()}! <b>${detik}</b>` : '');
  };
}

/**
 * One element serves both the running duel and its result. The timer `hasil` decides between them:
 * while it runs, the result holds the panel.
 */
export function buatPanelAdu(hud: HTMLElement): Pick<HudLomba, 'adu' | 'aduSelesai'> {
  const el = sembunyikan(tambah(hud, 'lp-adu'));
  const tulis = penulisHtml(el);
  const hasil = buatPewaktu();

  function tampil(kelas: string, isi: string) {
    if (el.className !== kelas) el.className = kelas;
    tulis(isi);
    el.toggleAttribute('hidden', !isi);
    hud.classList.toggle('adu', isi !== '');
  }
  const tutup = () => tampil('lp-adu', '');

  return {
    adu(adu) {
      // Being told that there is no duel must not wipe out a result that is still on show.
      if (!adu) return hasil.jalan() ? undefined : tutup();
      const { kawan, lawan, sisa, lv, nama } = adu;
      // Kawan's share of the bar in percent: 30 against 10 gives 75. With nothing on either side
      // it is 50, which avoids dividing by 0.
      const bagian = kawan + lawan > 0 ? Math.round((kawan / (kawan + lawan)) * 100) : 50;
      // A new duel takes the panel over at once, and the old result's timer must not close it.
      hasil.batal();
      tampil(
        'lp-adu',
        `<b class="kiri">+${fmtAngka(kawan)}</b><div><h2>ADU KUAT! ${Math.ceil(sisa)}</h2><p><i style="width:${bagian}%"></i></p>` +
          `<small>Lv ${lv} · ${amankanHtml(nama)}</small></div><b class="kanan">+${fmtAngka(lawan)}</b>`,
      );
    },
    aduSelesai({ menang, bonus, persen }) {
      const tim = NAMA_SISI_PACU[menang];
      tampil(
        `lp-adu usai ${SISI_HUD[menang]}`,
        `<h2>JALUR ${tim.toUpperCase()}<br>MENANG ADU!</h2><small>Bonus ${persen}% · ${tim} +${fmtAngka(bonus)} m</small>`,
      );
      letup(el, 0.8, 300);
      hasil.nanti(2600, tutup);
    },
  };
}

function htmlMvp({ mvp }: DataHasilPacu, g: SisiPacu) {
  // The first entry of a side's list counts as its best. A missing or empty list gives `belum
  // ada`.
  const terbaik = mvp?.[g]?.[0];
  const isi = terbaik
    ? `<b dir="auto">${amankanHtml(terbaik.nama)}</b><span>+${fmtAngka(terbaik.m)} m dorongan</span>`
    : '<b>belum ada</b>';
  return `<div class="${SISI_HUD[g]}"><small>MVP ${g.toUpperCase()}</small>${isi}</div>`;
}

export function buatKotakHasil(hud: HTMLElement): Pick<HudLomba, 'hasil' | 'jeda'> {
  const el = sembunyikan(tambah(hud, 'lp-hasil'));
  // The element for the seconds, set only while a card shows. Without it `jeda` does nothing.
  let angka: Element | null = null;
  function jeda(detik: number) {
    // Rounds up and stops at 0: 4.2 s left reads 5, and -0.3 reads 0.
    if (angka) setTeks(angka, Math.max(0, Math.ceil(detik)));
  }
  return {
    jeda,
    hasil(kartu) {
      el.hidden = !kartu;
      angka = null;
      if (!kartu) return;
      const menang = kartu.hasil === 'menang';
      const selisih = fmtAngka(kartu.selisih);
      el.className = `lp-hasil ${menang ? 'kiri' : 'kanan'}`;
      el.innerHTML = [
        `<h2>${menang ? 'JALUR KAWAN<br>MENANG!' : 'DISALIP<br>JALUR LAWAN!'}</h2>`,
        `<p class="lp-unggul">${menang ? `Unggul ${selisih} m di garis finis` : `Lawan finis lebih dulu, unggul ${selisih} m`}</p>`,
        `<p class="lp-win">WIN ${amankanHtml(kartu.winSebelum)} <b>→ ${amankanHtml(kartu.win)}</b></p>`,
        `<div class="lp-mvp">${htmlMvp(kartu, 'kawan')}${htmlMvp(kartu, 'lawan')}</div>`,
        '<footer>Lomba baru dimulai sendiri dalam <b></b> detik</footer>',
      ].join('');
      // Looked up after the markup is written, since that replaces the old elements. It is empty
      // until `jeda` fills it.
      angka = el.querySelector('footer b');
      jeda(kartu.jeda);
      letup(el, 0.8, 300);
    },
  };
}
