/*
 * Keeps the join panel in step with the join state: the counts, latest faces and instructions of
 * both teams, and a banner for the newest member. Each `update` first settles whether joining is
 * on, then rewrites the teams if their content differs, and last starts or ends the banner. There
 * is no timer, so the banner goes only when a later `update` finds its time over.
 */
import { htmlAvatar } from '../../shared/hud';
import { DAFTAR_TIM, type Tim } from '../../shared/tim';
import type { KeadaanJoin } from '../tipe';
import { amankanTeksHud, fmtAngka, potongNama } from './ikon';
import type { KonteksHud } from './konteks';
import { saatBerubah } from './saat-berubah';

const LAMA_SPANDUK_MS = 3200;
const BERUJUNG = { maju: 'Maju', mundur: 'Mundur' } as const;

/** Viewers know the gift by its Indonesian name. */
const namaGift = (gift: string) => (gift.toLowerCase() === 'rose' ? 'Mawar' : gift);

/**
 * A gift comes first, with the comment as an alternative: "rose" with comments on reads as Kirim
 * Mawar atau ketik and the word. Without a gift the word stands alone, and without either a
 * general line remains.
 */
function caraGabung(k: KonteksHud, tim: Tim, cara: NonNullable<KeadaanJoin['cara']>): string {
  const ujung = BERUJUNG[tim];
  const gift = cara[`gift${ujung}`];
  const kata = `"${amankanTeksHud(cara[`kata${ujung}`])}"`;
  const gambar = k.gambarGift(cara[`img${ujung}`], 'tm-gift');
  if (gift) {
    const ketik = cara.komentar ? ` <i>atau ketik</i> ${kata}` : '';
    return `${gambar}<span>Kirim ${amankanTeksHud(namaGift(gift))}${ketik}</span>`;
  }
  return `${gambar}<span>${cara.komentar ? `Ketik ${kata}` : 'Kirim gift tim ini'}</span>`;
}

/** The panel that shows who joined which team, and how to join. */
export function buatPanelJoin(k: KonteksHud) {
  const bungkus = k.bungkus.tim;
  const spanduk = k.el('tm-baru');
  const sembunyi = k.mode === 'game' || k.mode === 'hud';
  const tanpaJoin = saatBerubah((tanpa: boolean) => void bungkus.classList.toggle('tanpa-join', tanpa));
  let isiLalu = '';
  let objekLalu: KeadaanJoin = {};
  let baruLalu: string | number | undefined;
  /** When the banner was shown; not a number while none is. */
  let sejak = Number.NaN;
  // In these modes the panel counts as without joining until the first state says that it is on.
  if (sembunyi) tanpaJoin(true);

  function tulisSisi(tim: Tim, { cara = {}, ...isi }: KeadaanJoin) {
    const el = bungkus.querySelector(`.tm-sisi.${tim}`)!;
    el.querySelector('.tm-n')!.textContent = fmtAngka(isi[tim]?.n ?? 0);
    el.querySelector('.tm-av')!.innerHTML = (isi[tim]?.akhir ?? [])
      .map(({ nama, av }) => `<span class="tm-a" title="${amankanTeksHud(nama)}">${htmlAvatar(nama, av, 'av')}</span>`)
      .join('');
    el.querySelector('.tm-cara')!.innerHTML = caraGabung(k, tim, cara);
  }

  function perbaruiIsi(isi: KeadaanJoin) {
    const { maju, mundur, cara } = isi;
    // Comparing references is cheap and settles most repeated calls with the same objects. New
    // objects with equal content are caught by the JSON text below, so the avatars are not built
    // again for nothing.
    if (maju === objekLalu.maju && mundur === objekLalu.mundur && cara === objekLalu.cara) return;
    objekLalu = isi;
    const kunci = JSON.stringify([maju, mundur, cara]);
    if (kunci === isiLalu) return;
    isiLalu = kunci;
    for (const tim of DAFTAR_TIM) tulisSisi(tim, isi);
  }

  function tampilkanBaru({ tim, nama, av, cara }: NonNullable<KeadaanJoin['baru']>) {
    const ujung: Tim = tim === 'mundur' ? 'mundur' : 'maju';
    // Clears the previous member's team and the shown state together, before the new ones are set.
    spanduk.className = 'tm-baru';
    spanduk.innerHTML = `<span class="tm-a">${htmlAvatar(nama, av, 'av')}</span><b>${amankanTeksHud(potongNama(nama, 22))}</b><span>${cara === 'pindah' ? ' pindah ke ' : ' gabung '}</span><b class="tm-t">Tim ${BERUJUNG[ujung]}!</b>`;
    spanduk.classList.add(ujung);
    k.ulang(spanduk, 'tampil');
  }

  return {
    update(isi: KeadaanJoin | null) {
      const on = isi?.on === true;
      if (sembunyi) tanpaJoin(!on);
      if (!isi || !on) return;
      perbaruiIsi(isi);
      const id = isi.baru?.id;
      // The last id is kept after the banner has gone, so a join that stays in the state is
      // announced once. An empty or zero id counts as none.
      if (isi.baru && id && id !== baruLalu) {
        baruLalu = id;
        sejak = performance.now();
        tampilkanBaru(isi.baru);
      } else if (performance.now() - sejak >= LAMA_SPANDUK_MS) {
        // A banner begun at 10,000 ms ends with the first update from 13,200 ms on. NaN then makes
        // the comparison false until the next banner.
        sejak = Number.NaN;
        k.lepas(spanduk, 'tampil');
      }
    },
  };
}
