// What shows for a moment: clash, countdown, round banner, result.
import { setTeks } from '../../../runtime/hud/kit';
import { bilaBerubah, tambah } from '../../../runtime/hud/penulis';
import type { PodiumPendukung } from '../../../shared/aturan/penonton';
import type { SisiBendungan } from '../../../shared/bendungan';
import { amankanHtml, fmtAngka, htmlAvatar } from '../../../shared/hud';
import { buatPewaktu, cari, letup, sembunyikan } from '../../bersama/hud/dasar';
import type { DataHasilBendungan, HudInti, TampilAdu } from '../inti/tipe';
import { DAFTAR_SISI } from '../tetapan';
import { fmtMeter, NAMA_TIM } from './dasar';

const SPANDUK_MS = 2600;

/**
 * The empty frame of a running clash. `tampilkan` fills it by selector, so its tags and classes
 * must match the ones used there.
 */
const HTML_ADU =
  '<h2>ADU <em>KUAT!</em></h2><p></p><div class="wb-kubu">' +
  DAFTAR_SISI.map((g) => `<div class="${g}"><span>${NAMA_TIM[g]}</span><b></b><small dir="auto"></small></div>`).join(
    '',
  ) +
  '</div><div class="wb-imbang"></div><footer><span class="jaga"></span><span class="banjir"></span></footer>';

export function buatPanelAdu(hud: HTMLElement): Pick<HudInti, 'adu' | 'aduSelesai'> {
  const el = sembunyikan(tambah(hud, 'wb-adu'));
  const pewaktu = buatPewaktu();
  const tulis = (pemilih: string, teks: string) => setTeks(cari(el, pemilih), teks);
  // One class string holds the panel's state: empty is hidden, `jalan` a running clash, `usai`
  // with the winner its outcome. Only `jalan` brings its own content; the outcome's is written by
  // `aduSelesai`.
  const rupa = bilaBerubah<string>((kelas) => {
    el.className = `wb-adu ${kelas}`;
    el.hidden = kelas === '';
    if (kelas === 'jalan') el.innerHTML = HTML_ADU;
  });

  function tampilkan({ lv, nama, sisa, jaga, banjir, topJaga, topBanjir }: TampilAdu) {
    // A clash that starts within 2.6 s of the last one's end would otherwise be hidden by the
    // timer still waiting.
    pewaktu.batal();
    rupa('jalan');
    // 3 m against 1 m gives 75; with nothing given yet it is 50 instead of a division by zero. The
    // other side gets the remainder, so both add up to 100.
    const persen = jaga + banjir > 0 ? Math.round((100 * jaga) / (jaga + banjir)) : 50;
    tulis('p', `Lv ${lv} · ${nama} · 0:${String(Math.ceil(sisa)).padStart(2, '0')}`);
    tulis('.jaga b', `−${fmtMeter(jaga)}`);
    tulis('.banjir b', `+${fmtMeter(banjir)}`);
    tulis('.jaga small', topJaga.join(' · '));
    tulis('.banjir small', topBanjir.join(' · '));
    tulis('footer .jaga', `PENJAGA ${persen}%`);
    tulis('footer .banjir', `${100 - persen}% BANJIR`);
    cari(el, '.wb-imbang').style.setProperty('--isi', `${persen}%`);
  }

  return {
    adu(tampil) {
      // An empty clash does not close the panel while the outcome is still on show; the timer does
      // that.
      if (tampil) tampilkan(tampil);
      else if (!pewaktu.jalan()) rupa('');
    },
    aduSelesai({ menang, bonus, persen }) {
      rupa(`usai ${menang}`);
      const arah = menang === 'jaga' ? 'turun' : 'naik';
      // This replaces the frame, which the next change to `jalan` has to build again.
      el.innerHTML = `<h2><em>${NAMA_TIM[menang]}</em><br>MENANG ADU!</h2><p>Bonus ${fmtAngka(persen)}% · air ${arah} ${fmtMeter(bonus)}</p>`;
      letup(el, 1.2, 300);
      pewaktu.nanti(SPANDUK_MS, () => rupa(''));
    },
  };
}

export function buatHitung(hud: HTMLElement) {
  const el = sembunyikan(tambah(hud, 'wb-hitung'));
  return (n: number) => {
    // 0 takes the countdown away; the last three numbers get a look of their own.
    el.hidden = n === 0;
    el.classList.toggle('akhir', n <= 3);
    el.innerHTML = `<b>${n}</b><span>BERTAHAN!</span>`;
  };
}

export function buatSpanduk(hud: HTMLElement) {
  const el = sembunyikan(tambah(hud, 'wb-banner'));
  const pewaktu = buatPewaktu();
  return (ronde: number) => {
    el.hidden = false;
    el.innerHTML = `<span>RONDE ${fmtAngka(ronde)}</span><b>AYO!</b><p>Musim hujan dimulai · bertahan sampai hujan reda!</p>`;
    pewaktu.nanti(SPANDUK_MS, () => sembunyikan(el));
  };
}

/**
 * Names come from viewers and end up in `innerHTML`, so they are escaped first. The index counts
 * from 0: the first row reads 1 and alone wears the crown.
 */
const htmlBaris = ({ nama, koin, av }: PodiumPendukung, i: number) =>
  `<li><i>${i + 1}</i><div class="wb-av">${htmlAvatar(nama, av)}</div>` +
  `<p><b dir="auto">${amankanHtml(nama)}</b><small>${fmtAngka(koin)} koin</small></p>${i === 0 ? '<em>♛</em>' : ''}</li>`;

/** The rows may come out of a snapshot, which keeps the result as it finds it. */
function htmlPodium(g: SisiBendungan, baris: unknown) {
  // Anything but a list gives the line for no givers. Empty entries go before the cut to three, so
  // a list of null and three rows still fills ranks 1 to 3.
  const isi = Array.isArray(baris) ? baris.filter(Boolean).slice(0, 3).map(htmlBaris).join('') : '';
  return `<section class="${g}"><h3>PODIUM ${NAMA_TIM[g]}</h3>${isi ? `<ol>${isi}</ol>` : '<small>belum ada pemberi gift</small>'}</section>`;
}

export function buatLayarHasil(hud: HTMLElement) {
  const el = sembunyikan(tambah(hud, 'wb-hasil'));
  function lihat(tampil: boolean) {
    el.hidden = !tampil;
    hud.classList.toggle('ada-hasil', tampil);
  }
  return {
    tampilkan({ hasil, win, winSebelum, podium, jeda }: DataHasilBendungan) {
      // Any result other than `menang` counts as a win for the flood.
      const g = hasil === 'menang' ? 'jaga' : 'banjir';
      el.className = `wb-hasil ${g}`;
      // The podium's `maju` belongs to the guards and `mundur` to the flood; without a podium both
      // sections show that nobody gave.
      el.innerHTML =
        `<header><h2>${g === 'jaga' ? '<span>BENDUNGAN</span>SELAMAT!' : 'JEBOL!'}</h2><p>${NAMA_TIM[g]} MENANG</p>` +
        `<div>WIN ${fmtAngka(winSebelum)} → <b>${fmtAngka(win)}</b></div></header>` +
        `<div class="wb-podium">${htmlPodium('jaga', podium?.maju)}${htmlPodium('banjir', podium?.mundur)}</div>` +
        `<footer>Ronde baru dimulai sendiri dalam <b>${fmtAngka(jeda)}</b> detik</footer>`;
      lihat(true);
    },
    tutup: () => lihat(false),
    hitungMundur(sisa: number) {
      // The footer exists only once `tampilkan` has written it, so a hidden screen is left alone.
      // 6.5 s shows as 7, and a rest below zero as 0.
      if (!el.hidden) setTeks(cari(el, 'footer b'), Math.max(0, Math.ceil(sisa)));
    },
  };
}
