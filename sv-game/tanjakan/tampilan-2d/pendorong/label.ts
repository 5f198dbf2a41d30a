// The senders' names over the pushers. They are the page HUD's; the view tells it where they stand.
import { ingatUntuk } from '../../../runtime/kanvas/hafalan';
import { MAKS_LABEL_PENDORONG } from '../../../shared/tanjakan/pendorong-25d';
import { AKSI_TANJAKAN, type Kotak } from '../../../shared/tanjakan/tabel';
import { ADEGAN_25, formatAngka, hitungSisaDorong, letakElemen, RENDER_25, SISA_MIN_DORONG } from '../../kanvas';
import type { AktorPendorong, LabelOrang } from '../../tipe';
import { type Pentas2d, posisiHost } from '../keadaan';
import { pxPerMeter } from '../kuas';
import type { Pendorong2d, Tata2d } from './tata';

const NAMA_MAKS = 5;
/** Between the cars and the WAR bar of a wide screen there is room for so many, and for one beside the large number. */
const NAMA_DI_BAWAH_WAR = 2;
/** Labels stand at least so far above the host's axles, m: off the car, and off the VS board where the road falls. */
const TINGGI_LABEL = 2.5;
/** A flyer's label stays below the boards and the WAR bar, so that it stands on this share of the height at least. */
const BAWAH_PAPAN = { tegak: 0.36, datar: 0.42 };

const calon: Pendorong2d[] = [];
let xHost = 0;
const menurutJarak = (a: Pendorong2d, b: Pendorong2d) => Math.abs(a.x - xHost) - Math.abs(b.x - xHost);

const labelDari = ingatUntuk(({ tim, kind }: AktorPendorong, _: null) => {
  const label: LabelOrang = { x: 0, y: 0, tim, baris: [], lain: 0, aksi: AKSI_TANJAKAN[kind]?.nama ?? '', n: 0 };
  return { label, fase: '', maks: 0 };
});

function isiLabel(a: AktorPendorong, skala: number, maks: number): LabelOrang {
  const catatan = labelDari(a, null);
  const { label } = catatan;
  // A crowd's pusher has hundreds of senders, who change only when it arrives and with its count.
  if (label.n !== a.n || catatan.fase !== a.fase || catatan.maks !== maks) {
    catatan.maks = maks;
    catatan.fase = a.fase;
    label.n = a.n;
    label.baris = [...a.siapa].slice(-maks).map(([nama, { av, n }]) => ({ nama, av, n }));
    label.lain = a.siapa.size - label.baris.length;
  }
  const sisa = letakElemen('sisa').on ? hitungSisaDorong(a.pushes, skala) : 0;
  label.sisa = sisa >= SISA_MIN_DORONG ? `sisa ${formatAngka(Math.ceil(sisa * skala - 1e-6))} m` : '';
  return label;
}

const dibawah = (x: number, raksasa: readonly Kotak[]) => raksasa.some((kotak) => x > kotak.x && x < kotak.x + kotak.w);

/**
 * The nearest pushers that are on the canvas get one, but for those under a giant. `angka` is the box of the countdown's
 * number while it shows.
 */
export function labelPendorong(
  pentas: Pentas2d,
  { darat, udara }: Tata2d,
  angka: Kotak | null,
  raksasa: readonly Kotak[],
): void {
  const { G, V, P } = pentas;
  const { W, H, arah } = RENDER_25;
  if (!G.hud.orang) return;
  calon.length = 0;
  for (const p of darat) if (p.a.fase === 'dorong') calon.push(p);
  for (const p of udara) if (p.a.fase !== 'pergi') calon.push(p);
  xHost = posisiHost(pentas);
  calon.sort(menurutJarak);
  const terendah = V.pose ? V.pose.pm.y - TINGGI_LABEL * pxPerMeter(P) : H;
  const sempit = arah === 'datar' && ADEGAN_25.judulWar !== null;
  const maks = angka ? 1 : sempit ? NAMA_DI_BAWAH_WAR : NAMA_MAKS;
  let jumlah = 0;
  for (const { a, jangkar } of calon) {
    if (!jangkar || jangkar.x < -20 || jangkar.x > W + 20 || jangkar.y < 0 || jangkar.y > H) continue;
    if (dibawah(jangkar.x / W, raksasa)) continue;
    const label = isiLabel(a, G.skala(), maks);
    label.x = jangkar.x / W;
    label.y = (Math.min(Math.max(jangkar.y, BAWAH_PAPAN[arah] * H), terendah) - 6) / H;
    G.hud.orang(a.urut, label);
    if (++jumlah === MAKS_LABEL_PENDORONG) break;
  }
  G.hud.orangSelesai?.(angka ? [angka, ...raksasa] : raksasa);
}
