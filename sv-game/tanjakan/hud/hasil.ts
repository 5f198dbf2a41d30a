/*
 * Fills the layer shown between rounds: a podium screen when the data tells what comes next,
 * otherwise a small card, and nothing for an empty result. hasil() writes the HTML once; for the
 * podium screen it also prepares writers that update() drives from the clock, counting the
 * leaders' metres up and the seconds down. While data is null, update() does nothing.
 */
import { jepit } from '../../shared/bersih/saring';
import { htmlAvatar, SVG_MAHKOTA } from '../../shared/hud';
import { DAFTAR_TIM, type Tim } from '../../shared/tim';
import { JUDUL_ALASAN } from '../judul-hasil';
import type { AlasanMenang, BarisPapan, DataHasil, HasilRonde, MvpTim } from '../tipe';
import { amankanTeksHud, fmtAngka, potongNama, teksRonde } from './ikon';
import type { KonteksHud } from './konteks';
import { saatBerubah } from './saat-berubah';

/** Seconds until a column's first place starts to count up. */
const TUNGGU_HITUNG: Record<Tim, number> = { maju: 1.7, mundur: 2.3 };
/**
 * Seconds to count down from when the data's jeda is 0.
 */
const JEDA_BAWAAN = 9;

/**
 * Remainders of multiplied indexes scatter the pieces while the markup stays the same on each
 * load. Piece 1 gets --x 37%, --gx -7, --d 3.7s and --t 2.3s.
 */
const KONFETI = Array.from({ length: 18 }, (_, i) => {
  const lama = (3 + ((i * 7) % 20) / 10).toFixed(1);
  const tunda = (1 + ((i * 13) % 30) / 10).toFixed(1);
  return `<i style="--x:${(i * 37) % 100}%;--gx:${((i * 53) % 120) - 60};--d:${lama}s;--t:${tunda}s"></i>`;
}).join('');

const TANDA: Record<Tim, string> = { maju: '+', mundur: '−' };
/**
 * Zero carries no sign: 4321 for maju reads "+4.321 m", 0 reads "0 m".
 */
const teksMeter = (tim: Tim, m: number) => `${m ? TANDA[tim] : ''}${fmtAngka(m)} m`;
/**
 * Shortened before it is escaped, so the cut cannot fall inside an entity.
 */
const potong = (nama: string) => amankanTeksHud(potongNama(nama, 16));

function podium(k: KonteksHud, tim: Tim, { nama, av, m, ev, lain }: MvpTim): string {
  // Rank is the place in this list, so lain has to arrive sorted with the best first.
  const semua: BarisPapan[] = [{ nama, av, m }, ...lain];
  const hadiah = k.items.find(({ id }) => id === ev);
  // A gift picture is made just for an item that has no ikon of its own.
  const gift = hadiah && !hadiah.ikon ? k.gambarGift(hadiah.img, 'kb-gift') : '';
  // Second, first, third: the winner stands in the middle. A place without a person adds nothing.
  const tempat = [2, 1, 3].map((no) => {
    const orang = semua[no - 1];
    if (!orang) return '';
    const juara = no === 1;
    // Needed for first place too: its element starts at 0, but --n below takes the length of the
    // final text.
    const teks = teksMeter(tim, orang.m);
    const meter = juara
      ? `<b class="kb-m mvp-m" data-tim="${tim}">${teksMeter(tim, 0)}</b>${gift}`
      : `<b class="kb-m">${teks}</b>`;
    return `<div class="kb-p p${no}" style="--n:${teks.length}">${juara ? '<i class="kb-sinar"></i>' : ''}<span class="kb-av">${htmlAvatar(orang.nama, orang.av, 'av')}${juara ? `<span class="kb-mahkota">${SVG_MAHKOTA}</span>` : ''}</span><span class="kb-nama" dir="auto">${potong(orang.nama)}</span>${meter}<span class="kb-blok">${no}</span></div>`;
  });
  // Ranks 4 to 7; anyone after that is not shown.
  const daftar = semua
    .slice(3, 7)
    .map(
      (orang, j) =>
        `<div class="kb-baris" style="--j:${j}"><span class="kb-no">${j + 4}</span><span class="kb-av-k">${htmlAvatar(orang.nama, orang.av, 'av')}</span><span class="kb-nama-k" dir="auto">${potong(orang.nama)}</span><b class="kb-m-k">${teksMeter(tim, orang.m)}</b></div>`,
    );
  return `<div class="kb-podium">${tempat.join('')}</div><div class="kb-daftar">${daftar.join('')}</div>`;
}

function kubu(k: KonteksHud, tim: Tim, mvp: MvpTim | null, juara: boolean): string {
  const isi = mvp ? podium(k, tim, mvp) : '<div class="kb-kosong">Belum ada pendorong ronde ini</div>';
  return `<div class="kubu ${tim}${juara ? ' juara' : ''}"><div class="kb-kepala">TIM ${tim.toUpperCase()}${juara ? '<span class="kb-menang">MENANG</span>' : ''}</div>${isi}</div>`;
}

/** The result between two rounds: who won, who pushed most, and when it goes on. */
export function buatHasil(k: KonteksHud) {
  const lapis = k.el('h-hasil');
  // Arguments of the last hasil() call, recorded even when hasilSendiri takes over the display.
  let argumen: [HasilRonde, number, DataHasil | null] = ['', 0, null];
  let data: DataHasil | null = null;
  let mulai = 0;
  let penghitung: { tim: Tim; m: number; el: HTMLElement; tulis: (m: number) => void }[] = [];
  let tulisDetik: ((detik: number) => void) | null = null;

  // Each change of the layer goes through here, so the class on body follows what is visible: it
  // is set only if the layer is shown and its widget is on.
  function pasang(kelas: string, isi: string) {
    lapis.className = `h-hasil ${kelas}${k.tampil('tengah') ? '' : ' mati'}`.trim();
    lapis.innerHTML = isi;
    // The phone app shows the viewers' comments in front of everything.
    document.body.classList.toggle('tn-hasil', lapis.matches('.tampil:not(.mati)'));
  }

  function judulHasil(hasil: HasilRonde, alasan: AlasanMenang = '') {
    // A reason with a title of its own goes before the texts that depend on the result.
    const milikAlasan = JUDUL_ALASAN[alasan];
    if (milikAlasan) return milikAlasan;
    const tembok = k.kataTembok();
    if (hasil !== 'menang')
      return { judul: `${tembok.toUpperCase()} JEBOL!`, sub: `Tim mundur menjebol ${tembok.toLowerCase()}` };
    return { judul: 'MENANG!', sub: k.tampilan === '2.5d' ? 'Bertahan di finis' : 'Bertahan di finish' };
  }
  const delta = (hasil: HasilRonde) => (hasil === 'menang' ? '+1' : '−1');

  function kartu(hasil: HasilRonde, win: number) {
    const { judul } = judulHasil(hasil);
    const sub = hasil === 'menang' ? 'Bertahan di finish' : 'Musuh berhasil mendorong sampai jebol';
    pasang(
      `tampil ${hasil}`,
      `<div class="kartu"><div class="judul">${judul}</div><div class="sub">${sub}</div><div class="delta">WIN ${delta(hasil)} <b>→ ${Number(win)}</b></div></div>`,
    );
  }

  function layarPenuh(hasil: HasilRonde, win: number, isi: DataHasil) {
    const { judul, sub } = judulHasil(hasil, isi.alasan);
    const berikut = teksRonde(isi.berikut.ronde, isi.berikut.tema, k.tampilan);
    const rekap = [
      ['maju', 'TIM MAJU', teksMeter('maju', isi.tJ)],
      // The staged duels may be switched off.
      ...(isi.aduJ + isi.aduM > 0 ? [['adu', 'ADU KUAT', `${fmtAngka(isi.aduJ)} – ${fmtAngka(isi.aduM)}`]] : []),
      ['mundur', 'TIM MUNDUR', teksMeter('mundur', isi.tM)],
    ].map(([kelas, nama, nilai]) => `<div class="${kelas}"><span>${nama}</span><b>${nilai}</b></div>`);
    pasang(
      `tampil mvp-on ${hasil}`,
      `<div class="mvp"><div class="mvp-konfeti">${KONFETI}</div><div class="mvp-atas"><div class="mvp-judul">${judul}</div><div class="mvp-sub">${sub} · WIN ${delta(hasil)} → ${Number(win)}</div></div><div class="mvp-rekap">${rekap.join('')}</div><div class="kb-wadah">${kubu(k, 'maju', isi.maju, hasil === 'menang')}<span class="kb-vs">VS</span>${kubu(k, 'mundur', isi.mundur, hasil === 'kalah')}</div><div class="mvp-bawah">${amankanTeksHud(berikut)} dimulai dalam <b class="mvp-detik">${Math.round(isi.jeda)}</b></div></div>`,
    );
    // Set after pasang, since the writers below need the new elements; from here on update() has
    // work to do.
    data = isi;
    mulai = performance.now();
    penghitung = DAFTAR_TIM.flatMap((tim) => {
      const el = lapis.querySelector<HTMLElement>(`.mvp-m[data-tim="${tim}"]`);
      // A side without pushers has no such element and gets no counter.
      if (!el) return [];
      const tulis = saatBerubah((m: number) => {
        el.textContent = teksMeter(tim, m);
      });
      return [{ tim, m: isi[tim]?.m ?? 0, el, tulis }];
    });
    const detik = k.el('mvp-detik');
    tulisDetik = saatBerubah((n: number) => {
      const teks = String(n);
      // The markup already holds the rounded start value, so writing the same number does not set
      // off 'baru'.
      if (detik.textContent === teks) return;
      detik.textContent = teks;
      k.ulang(detik, 'baru');
    });
  }

  return {
    hasil(hasil: HasilRonde, win: number, isi: DataHasil | null = null) {
      argumen = [hasil, win, isi];
      // Stops update() from writing to elements of the former screen, which pasang is about to
      // replace.
      data = null;
      // A truthy answer from hasilSendiri means that the result is shown elsewhere, so this layer
      // is emptied.
      if (!hasil || k.opsi.hasilSendiri?.(hasil, win, isi)) pasang('', '');
      else if (isi?.berikut) layarPenuh(hasil, win, isi);
      else kartu(hasil, win);
    },
    update() {
      if (!data) return;
      const t = (performance.now() - mulai) / 1000;
      for (const { tim, m, tulis } of penghitung) {
        // Runs from 1 to 0 within a second after the column's wait, and squaring it slows the
        // count towards its end. Halfway sisa is 0.5, so 4321 shows as 3241.
        const sisa = 1 - jepit(t - TUNGGU_HITUNG[tim], 0, 1);
        tulis(Math.round(m * (1 - sisa * sisa)));
      }
      // With a jeda of 9, 4 s in shows 5. It stays at 1 once time is up, until hasil() is called
      // again.
      tulisDetik?.(Math.max(1, Math.ceil((data.jeda || JEDA_BAWAAN) - t)));
    },
    argumen: () => argumen,
  };
}
