import type { HostDesktop, PermintaanJendelaGame } from '../../host/desktop';
import type { StatusJendelaHost } from '../../inti/toko/keadaan';

const NAMA_JENDELA = 'sorvani-game';
const KUNCI_MINTA = 'sv_jendelaGame';
const JEDA_PERIKSA_MS = 250;
const BATAS_MUAT_MS = 45_000;
/** Room on the screen for the window's own frame. */
const TEPI = 120;

const folderGame = (srv: string) => `${srv || location.origin}/game/`;

const alamatHalaman = ({ game, srv, kualitas }: PermintaanJendelaGame) =>
  `${folderGame(srv)}index.html?${new URLSearchParams({ game, srv, kualitas })}`;

function ukuran(layar: PermintaanJendelaGame['layar']) {
  const [l, t, maks] = layar === 'tegak' ? [9, 16, 60] : [16, 9, 80];
  const satuan = Math.floor(Math.min(maks, (screen.availWidth - TEPI) / l, (screen.availHeight - TEPI) / t));
  return { lebar: l * satuan, tinggi: t * satuan };
}

/** Null for a page of another origin, which tells nothing of itself. */
function dokumen(jendela: Window): Document | null {
  try {
    return jendela.document;
  } catch {
    return null;
  }
}

interface JendelaTerbuka {
  jendela: Window;
  minta: PermintaanJendelaGame;
}

function ingat(minta: PermintaanJendelaGame | null): void {
  try {
    if (minta) sessionStorage.setItem(KUNCI_MINTA, JSON.stringify(minta));
    else sessionStorage.removeItem(KUNCI_MINTA);
  } catch {}
}

/** The window that this page had opened before it was loaded anew. */
function temukanLagi(): JendelaTerbuka | null {
  try {
    const minta: PermintaanJendelaGame | null = JSON.parse(sessionStorage.getItem(KUNCI_MINTA) ?? 'null');
    const jendela = minta && open('', NAMA_JENDELA);
    if (!jendela) return null;
    if (dokumen(jendela)?.URL !== 'about:blank') return { jendela, minta };
    // Asking for one that was closed meanwhile has opened an empty one.
    jendela.close();
  } catch {}
  return null;
}

/** The game in one named browser window. */
export function buatJendelaPengganti(): NonNullable<HostDesktop['game']> {
  const pendengar: ((status: StatusJendelaHost) => void)[] = [];
  let kini = temukanLagi();
  // A window that is gone is not asked for at the next reload, too: that could open one.
  if (!kini) ingat(null);
  let muat: { sejak: number; lama: Document | null } | null = null;
  let galat = '';
  let detak = kini ? setInterval(periksa, JEDA_PERIKSA_MS) : undefined;

  function status(): StatusJendelaHost {
    if (!kini || kini.jendela.closed) return { terbuka: false };
    const { game, layar, kualitas } = kini.minta;
    return { terbuka: true, game, layar, kualitas, memuat: muat !== null && !galat, ...(galat && { galat }) };
  }

  function kabari() {
    const isi = status();
    for (const dengar of pendengar) dengar(isi);
    return isi;
  }

  function lupakan() {
    clearInterval(detak);
    kini = muat = null;
    ingat(null);
    return kabari();
  }

  function periksa() {
    if (!kini || kini.jendela.closed) return void lupakan();
    if (!muat) return;
    const isi = dokumen(kini.jendela);
    if (!isi || (isi !== muat.lama && isi.URL !== 'about:blank' && isi.readyState === 'complete')) {
      muat = null;
      galat = '';
      kabari();
    } else if (!galat && Date.now() - muat.sejak > BATAS_MUAT_MS) {
      galat = 'lambat';
      kabari();
    }
  }

  return {
    status: async () => status(),
    onStatus: (dengar) => void pendengar.push(dengar),
    alamat: async (srv) => folderGame(srv),
    // Nothing is awaited here: a browser opens a window only within the click.
    async buka(minta) {
      if (!minta.token) throw new Error('token_tidak_ada');
      const lama = kini && !kini.jendela.closed ? kini : null;
      const { lebar, tinggi } = ukuran(minta.layar);
      const halaman = alamatHalaman(minta);
      const alamat = `${halaman}#t=${encodeURIComponent(minta.token)}`;
      // A window that the click itself leads to the game may sound unclicked for as long as it is open. One that opens empty
      // may not.
      const jendela = lama?.jendela ?? open(alamat, NAMA_JENDELA, `popup,width=${lebar},height=${tinggi}`);
      if (!jendela) throw new Error('ERR_BLOCKED_BY_CLIENT');
      const isi = dokumen(jendela);
      if (!lama || galat || alamatHalaman(lama.minta) !== halaman || lama.minta.token !== minta.token) {
        // A changed fragment alone does not load a page anew.
        const samaHalaman = isi?.URL.split('#', 1)[0] === halaman;
        if (lama) jendela.location.replace(alamat);
        if (samaHalaman) jendela.location.reload();
        muat = { sejak: Date.now(), lama: isi };
        galat = '';
      }
      if (lama && isi && lama.minta.layar !== minta.layar) {
        jendela.resizeBy(lebar - jendela.innerWidth, tinggi - jendela.innerHeight);
      }
      jendela.focus();
      kini = { jendela, minta };
      ingat(minta);
      clearInterval(detak);
      detak = setInterval(periksa, JEDA_PERIKSA_MS);
      return kabari();
    },
    async tutup() {
      kini?.jendela.close();
      return lupakan();
    },
  };
}
