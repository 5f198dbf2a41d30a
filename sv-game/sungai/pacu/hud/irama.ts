/*
 * Draws the rhythm part of the HUD and hands touches back. The caller feeds it state through
 * `update`, the coming notes through `irama`, a judged stroke through `nilai`, and a button to
 * light through `tekanTombol`. Touches go the other way, through the optional hooks of
 * `KaitKendali`. Both sides share one set of held steering buttons, so the reported direction
 * takes the two into account.
 */
import { buatElemen } from '../../../runtime/elemen';
import { bilaBerubah, penulisKelas, tambah } from '../../../runtime/hud/penulis';
import { dengarJari } from '../../../runtime/hud/tombol-sentuh';
import type { NilaiIrama, NotIrama, TombolIrama } from '../inti/irama';
import type { KeadaanHudPacu } from '../inti/tipe';
import type { SisiHud } from '../tetapan';
import { buatPewaktu, cari, letup, sembunyikan } from './dasar';

export interface KaitKendali {
  onTekan?(sisi: SisiHud, saat: number): void;
  /**
   * `arah` is -1 for left, 1 for right and 0 once no steering button is held.
   */
  onKemudi?(arah: number): void;
}

/** Seconds before and after its beat in which a note is seen. */
const DEPAN = 2.2;
const EKOR = 0.25;
const TANDA = { kiri: '←', kanan: '→', lain: '●' };
const TEKS_NILAI = { sempurna: 'SEMPURNA!', pas: 'PAS!', meleset: 'MELESET' };

function buatTempatNot(lajur: HTMLElement) {
  const el = tambah(lajur, 'lp-not', '<i></i>');
  const tampil = penulisKelas(el, 'tampil');
  const sudah = penulisKelas(el, 'sudah');
  const tombol = bilaBerubah<TombolIrama>((kini) => {
    el.dataset.tombol = kini;
    el.children[0].textContent = TANDA[kini];
  });
  // Places one note, or hides the slot when it gets none. A note comes in at 94% when it is 2.2 s
  // away, stands at 30% on its beat and is last seen at about 22.7%, 0.25 s after it.
  return (not?: NotIrama) => {
    const terlihat = not !== undefined && not.dt <= DEPAN && not.dt >= -EKOR;
    tampil(terlihat);
    if (!terlihat) return;
    tombol(not.tombol);
    sudah(not.sudah);
    // The slot is as wide as the lane, so it moves without a layout.
    el.style.transform = `translateX(${(30 + (not.dt / DEPAN) * 64).toFixed(2)}%)`;
  };
}

const buatTombol = (teks: string, nama: string) =>
  Object.assign(buatElemen('button', '', teks), { type: 'button', ariaLabel: nama });

/** `ditahan`: where the steering buttons that are held steer, the latest last. That one counts. */
function buatKendali(hud: HTMLElement, sisi: SisiHud, { onTekan, onKemudi }: KaitKendali, ditahan: Set<number>) {
  const arah = sisi === 'kiri' ? -1 : 1;
  const dayung = buatTombol(TANDA[sisi], `Dayung ${sisi}`);
  // Starts hidden; `tulisKesulitan` shows it when the difficulty is `sulit`.
  const kemudi = sembunyikan(buatTombol(arah < 0 ? 'A' : 'D', `Kemudi ${sisi}`));
  const kemudikan = (ditekan: boolean) => () => {
    // A set keeps the order of insertion, and adding a member it already has would not move it.
    // Removing it first puts the latest press at the end. Hold left, then right: 1; let go of
    // right: -1 again.
    ditahan.delete(arah);
    if (ditekan) ditahan.add(arah);
    onKemudi?.([...ditahan].at(-1) ?? 0);
  };
  // Passes the event's own time stamp, so that a stroke can be told by when it was made, not when
  // it was handled.
  dengarJari(dayung, { tekan: (e) => onTekan?.(sisi, e.timeStamp) });
  dengarJari(kemudi, { tekan: kemudikan(true), lepas: kemudikan(false) });
  tambah(hud, `lp-kendali ${sisi}`).append(dayung, kemudi);
  return { dayung, kemudi, padam: buatPewaktu() };
}

/** The streamer's part of the HUD: the drum's lane, the grade of a stroke, the touch buttons. */
export function buatHudIrama(hud: HTMLElement, kait: KaitKendali) {
  const pop = sembunyikan(tambah(hud, 'lp-nilai', '<b></b><span></span>'));
  const kotak = tambah(
    hud,
    'lp-irama',
    '<header>IRAMA GENDANG<b data-sulit="sedang">SEDANG</b></header><div class="lp-lajur"><div class="lp-cincin"></div></div><div class="lp-tenaga"><i></i></div>',
  );
  const [chip, lajur, cincin, tenaga] = ['b', '.lp-lajur', '.lp-cincin', '.lp-tenaga i'].map((pemilih) =>
    cari(kotak, pemilih),
  );
  const tempatNot = Array.from({ length: 6 }, () => buatTempatNot(lajur));
  const ditahan = new Set<number>();
  const kendali = { kiri: buatKendali(hud, 'kiri', kait, ditahan), kanan: buatKendali(hud, 'kanan', kait, ditahan) };
  const tutupPop = buatPewaktu();

  const tulisTenaga = bilaBerubah<number>((persen) => tenaga.style.setProperty('width', `${persen}%`));
  const tulisKesulitan = bilaBerubah<string>((kesulitan) => {
    chip.dataset.sulit = kesulitan;
    chip.textContent = kesulitan.toUpperCase();
    for (const { kemudi } of Object.values(kendali)) kemudi.hidden = kesulitan !== 'sulit';
  });

  return {
    update(keadaan: KeadaanHudPacu) {
      tulisKesulitan(keadaan.kesulitan);
      tulisTenaga(Math.round(100 * keadaan.tenaga));
    },
    irama(daftar: readonly NotIrama[]) {
      // Runs over the slots, not the list: with four notes the last two slots get undefined and
      // hide, and notes after the sixth are not drawn.
      for (let i = 0; i < tempatNot.length; i++) tempatNot[i](daftar[i]);
    },
    nilai(nilai: NilaiIrama, combo: number, persen: number) {
      const kena = nilai !== 'meleset';
      pop.hidden = false;
      pop.dataset.nilai = nilai;
      pop.children[0].textContent = TEKS_NILAI[nilai];
      // A miss leaves out the combo: `laju +8%` instead of `COMBO ×12 · laju +8%`.
      pop.children[1].textContent = `${kena ? `COMBO ×${combo} · ` : ''}laju +${persen}%`;
      letup(pop, 1.35, 220);
      if (kena) cincin.animate([{ scale: 1.35, boxShadow: '0 0 1em .3em #ffd23f' }, { scale: 1 }], 180);
      tutupPop.nanti(1400, () => sembunyikan(pop));
    },
    tekanTombol(tombol: TombolIrama) {
      // `lain` belongs to neither side, so `kendali` has no button to light for it.
      if (tombol === 'lain') return;
      const { dayung, padam } = kendali[tombol];
      dayung.classList.add('nyala');
      padam.nanti(120, () => dayung.classList.remove('nyala'));
    },
  };
}
