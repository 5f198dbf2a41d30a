/*
 * Turns the race state into a tug bar, a lead text, a progress bar and a `data-unggul` mark. The
 * function it returns expects the whole state at each call.
 */
import { bilaBerubah, penulisTeks, tambah } from '../../../runtime/hud/penulis';
import { fmtAngka } from '../../../shared/angka';
import { bulatkan } from '../../../shared/bersih/saring';
import type { KeadaanHudPacu } from '../inti/tipe';
import { cari } from './dasar';

/** Below this lead the boats are level. */
const SEJAJAR = 2;

function teksSelisih({ fase, gap }: KeadaanHudPacu) {
  // Comes before the lead is looked at, so a waiting race reads `SIAP` whatever `gap` holds.
  if (fase === 'siap') return 'SIAP';
  if (Math.abs(gap) < SEJAJAR) return 'SEJAJAR';
  return gap > 0 ? `◀ +${fmtAngka(gap)} m` : `+${fmtAngka(-gap)} m ▶`;
}

/** The tug bar: who leads by how much, and under it how far the race has come. */
export function buatBilahTarik(hud: HTMLElement): (keadaan: KeadaanHudPacu) => void {
  const el = tambah(
    hud,
    'lp-tarik',
    '<header><span class="kiri">KAWAN</span><b>SIAP</b><span class="kanan">LAWAN</span></header><div class="lp-tali"><i></i></div><div class="lp-jarak"><i></i></div>',
  );
  const lebar = ({ style }: HTMLElement) => bilaBerubah<number>((persen) => style.setProperty('width', `${persen}%`));
  const tali = lebar(cari(el, '.lp-tali i'));
  const jarak = lebar(cari(el, '.lp-jarak i'));
  const angka = penulisTeks<string>(cari(el, 'b'));
  const unggul = bilaBerubah<string>((sisi) => el.setAttribute('data-unggul', sisi));
  return (keadaan) => {
    const { gap, rata, panjang } = keadaan;
    // `tanh` keeps the bar within 0 to 100 for any lead: level is 50, 250 m ahead about 88.1, 250
    // m behind about 11.9.
    tali(bulatkan(50 + 50 * Math.tanh(gap / 250), 1));
    jarak(bulatkan(Math.min(100, (rata / panjang) * 100), 1));
    angka(teksSelisih(keadaan));
    // The same limit as in `teksSelisih`, so text and mark agree on when the boats are level.
    if (Math.abs(gap) < SEJAJAR) unggul('');
    else unggul(gap > 0 ? 'kawan' : 'lawan');
  };
}
