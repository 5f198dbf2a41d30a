// Senders who ride along in their vehicle's bed or wagons.
import type { Ctx } from '../../../runtime/kanvas/jalur';
import { jepit } from '../../../shared/bersih/saring';
import { WARNA_TIM } from '../../../shared/tanjakan/tabel-25d';
import type { Kotak } from '../../../shared/tanjakan/zona';
import { buatDaftarKotak, menimpa } from '../../daftar-kotak';
import {
  gambarAvatarCache,
  gambarSpriteTinggi,
  gambarTeksCache,
  PERAN_25,
  type PoseSprite,
  RENDER_25,
  timPendorong,
} from '../../kanvas';
import type { Sosok } from '../klasik/pendorong/aktor';
import { type KonteksPoles, PUTIH, TEKS_TIPIS } from './konteks';
import { idPendukung } from './penonton';
import { dalamLayar } from './ruang';

const NAMA_MAKS = 90;

/**
 * Seats a vehicle's latest senders and records who got a place. The taken boxes and the `duduk`
 * set gather over one frame's vehicles and must be emptied by `kosongkan` before the next.
 */
export function buatKursi({ avatar }: KonteksPoles, panelTop: () => Kotak | null) {
  const terisi = buatDaftarKotak();
  const duduk = new Set<string>();
  const titik = { x: 0, y: 0 };
  const terbaru: string[] = [];

  // Uses `titik` as gambar last left it. The head is skipped if it is off the screen, under the
  // top panel or over a head drawn earlier, so whoever is drawn first wins. Its box is recorded
  // after these tests, and a hidden head blocks nobody.
  function gambarKepala(ctx: Ctx, a: Sosok, nama: string, y: number, r: number, bernama: boolean) {
    const w = bernama ? NAMA_MAKS : 2 * r;
    const kiri = titik.x - w / 2;
    const atas = y - r - (bernama ? 20 : 1);
    const h = y + r + 1 - atas;
    if (!dalamLayar(kiri, atas, w, h, 2) || menimpa(panelTop(), kiri, atas, w, h)) return;
    if (terisi.menimpa(kiri, atas, w, h)) return;
    terisi.tambah(kiri, atas, w, h);
    const av = a.siapa?.get(nama)?.av || avatar.ambil(nama);
    gambarAvatarCache(ctx, nama, av, titik.x, y, r, 2, WARNA_TIM[timPendorong(a)]);
    if (bernama) gambarTeksCache(ctx, nama, titik.x, y - r - 10, 13, PUTIH, TEKS_TIPIS, NAMA_MAKS);
  }

  function gambar(ctx: Ctx, a: Sosok, pose: PoseSprite) {
    const bak = PERAN_25[a.kind]?.bak;
    const b = a.s25 || 1;
    const hemat = RENDER_25.kualitas === 'rendah';
    // Nobody sits while the vehicle is still arriving; at low quality, small vehicles stay empty
    // too.
    if (!bak || !a.siapa || a.fase === 'datang' || (hemat && b < 0.6)) return;
    // The seats in use follow the vehicle's size: 4 seats at scale 0.5 give 2, with at least 1, at
    // most 2 at low quality, and never more than there are senders.
    const n = Math.min(
      a.siapa.size,
      jepit(Math.round(bak.length * b), 1, hemat ? Math.min(2, bak.length) : bak.length),
    );
    const besar = b * RENDER_25.proj.zoom;
    const r = jepit(Math.round(14 * Math.sqrt(besar)), 8, 14);
    const tinggi = 30 * jepit(besar, 0.55, 1);
    let sisa = a.siapa.size;
    // Map keys come in order of first insertion, so the last n end up in front, newest first. With
    // 5 senders and n = 2, the fourth goes to index 1 and the fifth to 0. Older leftovers beyond n
    // stay in the array but are not read.
    for (const nama of a.siapa.keys()) if (--sisa < n) terbaru[sisa] = nama;
    for (let i = 0; i < n; i++) {
      if (!pose.titik(bak[i], titik)) continue;
      // Counted as seated even if the head is then left out for lack of room.
      duduk.add(terbaru[i]);
      gambarSpriteTinggi(ctx, idPendukung(timPendorong(a), 'duduk'), titik.x, titik.y + 4, tinggi, true);
      gambarKepala(ctx, a, terbaru[i], titik.y - 0.87 * tinggi, r, i === 0 && b >= 0.85 && !hemat);
    }
  }

  return {
    gambar,
    /** Who has sat down in this frame. */
    duduk: duduk as ReadonlySet<string>,
    /** At a frame's end. */
    kosongkan() {
      terisi.kosongkan();
      // Emptied in place and not replaced, because others hold a reference to this same set.
      if (duduk.size) duduk.clear();
    },
  };
}
