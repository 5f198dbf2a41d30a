import { hostAktif } from '../jembatan/jembatan-aktif';
import { bacaToken, saringSrv } from '../tiket';

export interface OpsiAlamat {
  /** The game's title; the document is named after it. */
  judul?: string;
  /** Class of the root element, on which the game's style sheet hangs. */
  kelas?: string;
  /** Where demos, panels and media tools may run; by default everywhere but in the phone app's live game. */
  alat?: 'selalu' | 'luarLiveHp' | 'tanpaTiket';
  q?: URLSearchParams;
}

/** What a page knows of itself before it builds its game. */
export interface InfoHalaman {
  /** The game's id; it names the storage keys. */
  id: string;
  q: URLSearchParams;
  /** The live's ticket, "" when there is none. */
  token: string;
  srv: string;
  /** The page runs in the phone app. */
  hp: boolean;
  alatBoleh: boolean;
  demo: boolean;
  /** A preview or layout frame of the settings screens. */
  pratinjau: boolean;
  uji: boolean;
  /** The game moves only when it is stepped by hand. */
  langkah: boolean;
  /** Real play, none of the four above: only then is anything restored or stored. */
  main: boolean;
  /** A sound engine is wanted. The phone app gets one even when muted, since it can switch it on. */
  bersuara: boolean;
}

/** Reads the address and the ticket, and names the document. */
export function bacaHalaman(id: string, opsi: OpsiAlamat = {}): InfoHalaman {
  const { judul, kelas, alat = 'luarLiveHp', q = new URLSearchParams(location.search) } = opsi;
  if (judul) document.title = `Sorvani · ${judul}`;
  if (kelas) document.documentElement.classList.add(kelas);
  const nyala = (nama: string) => q.get(nama) === '1';
  const token = bacaToken(id);
  const hp = hostAktif();
  const alatBoleh = alat === 'selalu' || !token || (alat === 'luarLiveHp' && !hp);
  const percobaan = {
    demo: alatBoleh && nyala('demo'),
    pratinjau: q.get('mode') === 'pratinjau' || q.get('mode') === 'atur',
    uji: nyala('uji'),
    langkah: nyala('langkah'),
  };
  return {
    id,
    q,
    token,
    srv: saringSrv(q.get('srv')),
    hp,
    alatBoleh,
    ...percobaan,
    main: !Object.values(percobaan).includes(true),
    bersuara: hp || q.get('suara') !== '0',
  };
}
