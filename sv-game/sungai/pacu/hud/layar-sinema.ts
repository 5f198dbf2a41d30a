import { buatElemen } from '../../../runtime/elemen';
import { tambah } from '../../../runtime/hud/penulis';
import { amankanHtml, fmtAngka, htmlAvatar, saringUrlGambar } from '../../../shared/hud';
import { NAMA_SISI_PACU, tulisJarakPacu } from '../../../shared/pacu';
import { buatAntreanSinema, type EntriTayang, type KaitSinema, type LayarSinema } from '../inti/sinema';
import { cari, sembunyikan } from './dasar';

const SEBUT_MAKS = 4;

const ketDorong = ({ tim, meter }: EntriTayang) =>
  meter > 0 && `${NAMA_SISI_PACU[tim === 'kiri' ? 'kawan' : 'lawan']} ${tulisJarakPacu(meter)}`;

/** Those who gave along with the one who is named. */
function htmlLain({ nama, per }: EntriTayang) {
  const lain = [...per.keys()].filter((satu) => satu !== nama);
  if (lain.length === 0) return '';
  const sisa = lain.length > SEBUT_MAKS ? ` +${fmtAngka(lain.length - SEBUT_MAKS)} penonton` : '';
  return `<small>bersama ${lain.slice(0, SEBUT_MAKS).map(amankanHtml).join(', ')}${sisa}</small>`;
}

function htmlBaris(entri: EntriTayang) {
  const { nama, n, per } = entri;
  const siapa = amankanHtml(nama) + (per.size > 1 ? ' dkk' : '') + (n > 1 ? ` <b>×${fmtAngka(n)}</b>` : '');
  return [siapa, ketDorong(entri)].filter(Boolean).join('\u00a0· ') + htmlLain(entri);
}

/** A team that calls has no face. */
const htmlPemberi = (entri: EntriTayang) =>
  `${entri.jenis === 'splash' && entri.per.size > 0 ? htmlAvatar(entri.nama, entri.av) : ''}<span>${htmlBaris(entri)}</span>`;

const htmlTeks = (entri: EntriTayang) =>
  `<div class="kit-sinema-teks"><h2>${amankanHtml(entri.judul)}</h2><p>${htmlPemberi(entri)}</p></div>`;

function htmlSplash(entri: EntriTayang) {
  const gambar = saringUrlGambar(entri.gambar);
  const seni = gambar && `<img class="kit-seni" src="${amankanHtml(gambar)}" alt="">`;
  return `<div class="kit-sinar"></div><div class="kit-pita"></div>${seni}${htmlTeks(entri)}`;
}

const htmlPuncak = (entri: EntriTayang) =>
  `<div class="kit-bilah atas">LOMBA DIJEDA SEBENTAR · gift tetap dihitung</div><div class="kit-bilah bawah"></div>${htmlTeks(entri)}`;

/** A video that ends or fails ends its entry: the race must never wait for it. */
function putarVideo(entri: EntriTayang, src: string) {
  const video = Object.assign(buatElemen('video', ''), { muted: true, playsInline: true, preload: 'auto', src });
  const usai = () => {
    entri.t = entri.lama;
  };
  for (const kejadian of ['ended', 'error']) video.addEventListener(kejadian, usai);
  video.play().catch(usai);
  return video;
}

/** Shows the cinematic queue's splash cards and peak scenes. Each gets new elements, and so new animations. */
export function buatLayarSinema(
  hud: HTMLElement,
  { onMulai, onSelesai }: Omit<KaitSinema, 'onTambah'> = {},
): LayarSinema {
  const layar = sembunyikan(tambah(hud, ''));
  let video: HTMLVideoElement | null = null;
  /** The age at which the entry appeared: after a reload it goes on. */
  let sejak = 0;

  /** Its animations leave when its time is up, also when gifts that join have made it longer. */
  const ukurLama = ({ lama }: EntriTayang) => layar.style.setProperty('--lama', `${lama - sejak}s`);

  function tampilkan(entri: EntriTayang) {
    const puncak = entri.jenis === 'puncak';
    layar.className = `kit-${entri.jenis} ${entri.tim}${entri.besar ? ' besar' : ''}`;
    sejak = entri.t;
    ukurLama(entri);
    layar.innerHTML = puncak ? htmlPuncak(entri) : htmlSplash(entri);
    layar.hidden = false;
    hud.classList.toggle('kit-sinema-on', puncak);
    video = puncak && entri.video ? putarVideo(entri, entri.video) : null;
    if (video) layar.prepend(video);
  }

  return buatAntreanSinema({
    onMulai(entri) {
      if (entri.jenis === 'splash' || entri.jenis === 'puncak') tampilkan(entri);
      onMulai?.(entri);
    },
    onTambah(entri, berganti) {
      ukurLama(entri);
      if (berganti) cari(layar, 'p').innerHTML = htmlPemberi(entri);
      else cari(layar, 'p > span').innerHTML = htmlBaris(entri);
    },
    onSelesai(entri) {
      video?.removeAttribute('src');
      video?.load();
      video = null;
      sembunyikan(layar).replaceChildren();
      hud.classList.remove('kit-sinema-on');
      onSelesai?.(entri);
    },
  });
}
