// How pushers leave, and what they leave behind.
import { jepit } from '../../../shared/bersih/saring';
import { LAMA_HANTU } from '../../../shared/tanjakan/pendorong-25d';
import { JENIS_LIKE } from '../../../shared/tanjakan/tabel';
import { spriteLikeHati } from '../../hud/ikon';
import { ADEGAN_25 } from '../../kanvas';
import { tuakan } from '../klasik/daftar';
import type { Host25 } from '../klasik/host';
import type { Partikel25 } from '../klasik/partikel';
import type { AktorGambar, Sosok } from '../klasik/pendorong/aktor';
import { aliasPendorong, kaitPendorong25 } from '../klasik/pendorong/jenis';

/** The radius by which all wheels turn, m. */
export const JARI_RODA = 0.45;

const PECAH = { v: 0.4, z: 1, laju: 2.5, umur: 0.6, ukuran: 7, grav: 10 };
const ASAP_HOREG = { umur: 0.6, ukuran: 30, ukuran1: 90, warna: '#B05CC8', a: 0.25, grav: 0 };

/** Speeds up, and fades out over the last of the time that is left. */
function menjauh(a: Sosok, sisa: number, dt: number) {
  // Fully visible until 0.45 s are left; at 0.225 s it is half faded.
  a.alfa = jepit(sisa / 0.45, 0, 1);
  // Reaches the limit of 10 m/s after about 0.7 s from a standstill.
  a.pv = Math.min(10, (a.pv ?? 0) + 14 * dt);
}

/**
 * Backs away against `hadap` at the speed in `pv`, which `menjauh` has to raise first; without it
 * the pusher stands still.
 */
function berbalik(a: Sosok, u: number, dt: number) {
  const jarak = (a.pv ?? 0) * dt;
  a.u25 = u - a.hadap * jarak;
  a.putarRoda = (a.putarRoda ?? 0) + jarak / JARI_RODA;
}

/**
 * There are two ways out. With a `lamaPergi` above 0 the pusher itself drives off through
 * `gerakPergi`; otherwise `pergi` leaves a copy in `hantu`, which `perbaruiHantu` moves after the
 * pusher is gone from the queue.
 */
export function buatKepergian(host: Host25, partikel?: Partikel25 | null) {
  function pecahkan({ kind, tim }: AktorGambar) {
    const u = tim === 'bantuan' ? host.belakangU() + 0.6 : host.depanU();
    const bensin = spriteLikeHati(kind, tim) === 'properti.tetes-hati';
    partikel?.sembur(bensin ? 'tetes' : 'lumpur', 6, { ...PECAH, u, warna: bensin ? '#F2B233' : '#8A5A33' });
  }

  function pergi(a: AktorGambar) {
    const { kind, tim, hadap, urut, u25 = host.depanU(), putarRoda = 0 } = a;
    // Comes before the early return, so a jet leaves its puddle on both ways out.
    if (aliasPendorong(kind) === 'jet') ADEGAN_25.genangan.push({ u: u25 + 1.2, v: 0.3, t: 0, umur: 7 });
    if (a.lamaPergi > 0) return;
    if (JENIS_LIKE.has(kind)) pecahkan(a);
    else ADEGAN_25.hantu.push({ kind, tim, hadap, urut, u25, putarRoda, z25: 0, t: 0, pv: 0, fase: 'pergi', alfa: 1 });
  }

  function gerakPergi(a: AktorGambar, dt: number) {
    const { pt = 0, lamaPergi, u25 } = a;
    // The floor keeps a `lamaPergi` of 0 from dividing by zero.
    const p = pt / Math.max(0.01, lamaPergi);
    // Fades before the hook is asked, so a kind that moves in its own way still disappears on
    // time.
    menjauh(a, lamaPergi - pt, dt);
    if (u25 === undefined || kaitPendorong25.pergi?.(a, dt, p)) return;
    const alias = aliasPendorong(a.kind);
    if (alias === 'jetKawan') {
      // The speed grows from 8 to 38 m/s as `p` goes from 0 to 1.
      a.u25 = u25 + (8 + 30 * p) * dt;
      a.z25 = (a.z25 ?? 0) + (4 + 10 * p) * dt;
    } else if (alias === 'jet') a.u25 = u25 + 2.5 * dt;
    else berbalik(a, u25, dt);
  }

  function perbaruiHantu(dt: number) {
    const { hantu, genangan } = ADEGAN_25;
    // Survivors are moved to the front of the same array. `tulis` never passes the place being
    // read, so none is overwritten unread.
    let tulis = 0;
    for (const satu of hantu) {
      // Compared with the value after the step, this gives a puff when a sixth of a second is
      // crossed: from 0.16 to 0.18 s it goes from 0 to 1.
      const kepul = Math.floor(6 * satu.t);
      satu.t += dt;
      menjauh(satu, LAMA_HANTU - satu.t, dt);
      berbalik(satu, satu.u25, dt);
      if (satu.kind === 'tnt' && Math.floor(6 * satu.t) !== kepul) {
        partikel?.pancarDi('asap', ASAP_HOREG, satu.u25 + 2, 0, 2.2);
      }
      if (satu.t < LAMA_HANTU) hantu[tulis++] = satu;
    }
    hantu.length = tulis;
    tuakan(genangan, dt);
  }

  return { pergi, gerakPergi, perbaruiHantu };
}
