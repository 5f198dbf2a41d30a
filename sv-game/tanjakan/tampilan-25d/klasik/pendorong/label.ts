// The senders' names over their pushers. The HUD draws them; it is told where, with every frame.
import { MAKS_LABEL_PENDORONG } from '../../../../shared/tanjakan/pendorong-25d';
import { AKSI_TANJAKAN, JENIS_LIKE } from '../../../../shared/tanjakan/tabel';
import { namaAksi25 } from '../../../hud/ikon';
import { ADEGAN_25, infoGambar, PERAN_25, PX_PER_M, RENDER_25 } from '../../../kanvas';
import type { Golongan, KonteksInti, LabelOrang, PengirimDorong } from '../../../tipe';
import type { Host25 } from '../host';
import type { AktorGambar } from './aktor';
import { kaitPendorong25 } from './jenis';

/** During the finish hold more of them would cover its title. */
const MAKS_NAMA = { kendaraan: 5, finis: 2, suka: 3 };
/**
 * Fixed ids, as one label stands for all the likes of a team; vehicles use their own `urut`.
 */
const ID_SUKA = { bantuan: 'like-bantuan', musuh: 'like-musuh' };

const mendorong = (a: AktorGambar) => a.fase === 'dorong' && !a.selesai;
const sukaDari = (a: AktorGambar, tim: Golongan) => a.tim === tim && mendorong(a) && JENIS_LIKE.has(a.kind);

/**
 * The function it returns must run after the pushers are drawn, because it reads the points that
 * the drawing left in `tf25`.
 */
export function buatLabelPendorong({ G, S, antre }: KonteksInti, host: Host25) {
  const semua: readonly AktorGambar[] = antre.aktor;
  const titik = { x: 0, y: 0 };
  // In fractions of the canvas. `bebas` holds this same object, so `ukurMobil` refreshes the list
  // by writing here.
  const mobil = { x: 0, y: 0, w: 0, h: 0 };
  const bebas = [mobil];
  const tengahAtas = [0, 0];
  // One record serves every label: the HUD keeps nothing of it.
  const cadangan = Array.from({ length: MAKS_NAMA.kendaraan }, () => ({ nama: '', av: '', n: 0 }));
  const baris: typeof cadangan = [];
  const isi: LabelOrang = { x: 0, y: 0, tim: 'bantuan', baris, lain: 0, aksi: '', n: 0 };
  let dilewati = 0;

  /** Of `jumlah` senders that `catat` is about to see, the last `maks` are named. */
  function mulaiDaftar(jumlah: number, maks: number) {
    baris.length = 0;
    // With 12 senders and room for 5, the first 7 are passed over and `lain` reports 7.
    dilewati = isi.lain = Math.max(0, jumlah - maks);
  }

  function catat({ av, n }: PengirimDorong, nama: string) {
    if (dilewati-- > 0) return;
    // The pool has as many records as the vehicles' limit, so no other limit may exceed that one.
    const satu = cadangan[baris.length];
    satu.nama = nama;
    satu.av = av;
    satu.n = n;
    baris.push(satu);
  }

  /** False when the point is off the canvas. */
  function letakkan(tim: Golongan) {
    const { W, H } = RENDER_25;
    isi.tim = tim;
    isi.x = titik.x / W;
    isi.y = titik.y / H;
    // Sideways a point may lie 20 px outside; above or below the canvas it may not.
    return titik.x >= -20 && titik.x <= W + 20 && titik.y >= 0 && titik.y <= H;
  }

  function cariTitik({ tf25, kind }: AktorGambar) {
    if (tf25?.titik('label', titik)) return true;
    // A polished sprite without a label point uses the middle of its top edge, in the image's own
    // pixels.
    const info = tf25?.id && PERAN_25[kind]?.poles ? infoGambar(tf25.id) : null;
    if (!info) return false;
    tengahAtas[0] = info.w / 2;
    return Boolean(tf25?.titik(tengahAtas, titik));
  }

  function labelKendaraan(a: AktorGambar) {
    // The order matters: `cariTitik` fills `titik`, which `letakkan` then turns into fractions.
    if (!mendorong(a) || JENIS_LIKE.has(a.kind) || !cariTitik(a) || !letakkan(a.tim)) return false;
    isi.y -= 0.01;
    // An empty name also falls through to the table's.
    isi.aksi = namaAksi25(a.kind, a.tim) || (AKSI_TANJAKAN[a.kind]?.nama ?? '');
    isi.n = a.n;
    mulaiDaftar(a.siapa.size, MAKS_NAMA[S.finishT > 0 ? 'finis' : 'kendaraan']);
    a.siapa.forEach(catat);
    G.hud.orang?.(a.urut, isi);
    return true;
  }

  function labelSuka(tim: Golongan) {
    let kind = '';
    let pengirim = 0;
    isi.n = 0;
    // The senders are totalled first, because `mulaiDaftar` must know how many to pass over. Two
    // pushers with senders p, q and r, s make 4; with a limit of 3, p is left out and `lain` is 1.
    for (const a of semua) {
      if (!sukaDari(a, tim)) continue;
      kind = a.kind;
      pengirim += a.siapa.size;
      isi.n += a.n;
    }
    if (!kind) return false;
    const { zoom } = RENDER_25.proj;
    // During the finish hold it goes above the gauge.
    const finis = S.finishT > 0;
    host.jangkar('label', titik);
    // The helpers' label goes left of the anchor and the other team's right, nearer to it during
    // the finish hold.
    titik.x += (tim === 'bantuan' ? -zoom : zoom) * (finis ? 45 : 110);
    titik.y -= zoom * (finis ? 150 : 4);
    if (!letakkan(tim)) return false;
    isi.aksi = namaAksi25(kind, tim);
    mulaiDaftar(pengirim, MAKS_NAMA.suka);
    // The same filter in the same order as the count above, so that the skipped ones are the
    // earliest.
    for (const a of semua) if (sukaDari(a, tim)) a.siapa.forEach(catat);
    G.hud.orang?.(ID_SUKA[tim], isi);
    return true;
  }

  function ukurMobil() {
    const { W, H, proj } = RENDER_25;
    const sisi = 0.5 * host.panjang() * PX_PER_M * proj.zoom;
    proj.keLayar(host.u(), 0, 1.2, titik);
    // The box is centred on the car: with `sisi` 100 px it is 200 wide and 160 high, and starts 80
    // above the centre.
    mobil.x = (titik.x - sisi) / W;
    mobil.y = (titik.y - 0.8 * sisi) / H;
    mobil.w = (2 * sisi) / W;
    mobil.h = (1.6 * sisi) / H;
  }

  return () => {
    if (!G.hud.orang) return;
    let n = 0;
    // Vehicles take places first, in queue order; the likes get what is left of the shared limit.
    if (!kaitPendorong25.konvoi) for (const a of semua) if (n < MAKS_LABEL_PENDORONG && labelKendaraan(a)) n++;
    if (n < MAKS_LABEL_PENDORONG && labelSuka('bantuan')) n++;
    if (n < MAKS_LABEL_PENDORONG && labelSuka('musuh')) n++;
    ADEGAN_25.labelN = n;
    ukurMobil();
    G.hud.orangSelesai?.(bebas);
  };
}
