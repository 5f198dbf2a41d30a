import type { Rekam } from '../../sv-game/shared/bersih/saring';

export const SISIPAN = '<img src=x onerror="window.kena = 1"><b>tebal</b>';
export const PANJANG = 'x'.repeat(10_000);

/** What stands in place of a sound value. */
export const BURUK = [null, 5, -1, 1e300, 'x', {}, [], [null], true, SISIPAN, PANJANG, '__proto__', 'constructor'];

/** The test's hand and eye in a page. */
export interface Tetangga {
  /** The last message of each kind that the service has sent. */
  terakhir: Map<string, Rekam>;
  /** The rounds whose result the page has sent. */
  ronde: Set<unknown>;
  /** Hands the page a text as if the service had sent it. */
  kirim(teks: string): void;
  /** Lets so many frames pass, on a page whose clock is in the test's hand. */
  maju(bingkai: number): Promise<void>;
  /** Sends copies of a message in which each part in turn, and then all parts of one depth at once, are bad. */
  rusakkan(pesan: Rekam, buruk: unknown[]): Promise<void>;
  geserJam(ms: number): void;
  /** All that went wrong since it was last asked. */
  salah(): string[];
}

declare global {
  var tetangga: Tetangga;
}

/**
 * Before a page's own scripts: a full storage, a clock to set, a hand in its socket, and an eye on what nobody should
 * ever read. Everything that it needs is inside.
 */
export function pasangDunia(bingkaiMs: number): void {
  const SALAH = /.{0,20}(NaN|undefined|\[object|native code|Infinity|∞|\bnull\b|x{400}).{0,20}/;
  const TERSISIP = 'img[src=x]';
  const DALAM = 4;
  /** Other values of these rules are an order to load the page anew. */
  const PEMILIH_HALAMAN = ['cara', 'versi', 'tampilan', 'versiPilih'];
  const salah = new Set<string>();
  const terakhir = new Map<string, Rekam>();
  const ronde = new Set<unknown>();
  let soket: WebSocket | undefined;
  let geser = 0;
  /** The kind of message that is being broken: it tells where to look for a fault. */
  let dirusak = '';
  const catat = (teks: string) => salah.add(dirusak + teks);

  Storage.prototype.setItem = () => {
    throw new DOMException('full', 'QuotaExceededError');
  };
  const jam = Date.now;
  Date.now = () => jam() + geser;

  globalThis.WebSocket = new Proxy(WebSocket, {
    construct(Asli, [alamat, protokol]) {
      const baru = new Asli(alamat, protokol);
      if (!String(alamat).includes('/v1/')) return baru;
      baru.addEventListener('message', ({ data, isTrusted }) => {
        const pesan = isTrusted && JSON.parse(data);
        if (pesan) terakhir.set(pesan.t, pesan);
      });
      baru.send = (teks) => {
        const pesan = JSON.parse(String(teks));
        if (pesan.t === 'tn_hasil') ronde.add(pesan.ronde);
        // A game tells the service of the errors that it has caught itself, and rightly of what it could not take.
        const wajar = pesan.jenis === 'aksi' || /^penyimpanan penuh/.test(pesan.info);
        if (pesan.t === 'tn_galat' && !wajar) catat(`${pesan.jenis}: ${pesan.pesan}`);
        Asli.prototype.send.call(baru, teks);
      };
      soket = baru;
      return baru;
    },
  });

  function baca(teks: string, tempat: string) {
    const kena = SALAH.exec(teks)?.[0];
    if (kena) catat(`${tempat}: ${kena.replace(/x{400,}/, '(a text that was not cut)')}`);
  }
  function lihat(simpul: Node) {
    const induk = simpul instanceof Element ? simpul : simpul.parentElement;
    if (induk?.matches('style, script')) return;
    const tempat = induk ? `${induk.localName}.${induk.className}` : 'a text since replaced';
    baca(simpul.textContent ?? '', tempat);
    if (induk?.querySelector(TERSISIP) || induk?.matches(TERSISIP)) catat(`markup in ${tempat}`);
  }
  new MutationObserver((perubahan) => {
    for (const { target, addedNodes } of perubahan) {
      if (target instanceof Text) lihat(target);
      addedNodes.forEach(lihat);
    }
  }).observe(document, { subtree: true, childList: true, characterData: true });
  for (const { prototype } of [CanvasRenderingContext2D, OffscreenCanvasRenderingContext2D]) {
    prototype.fillText = (teks) => baca(String(teks), 'canvas');
    // Painting is done in software here, and nobody looks.
    for (const nama of ['strokeText', 'fill', 'stroke', 'fillRect', 'drawImage'] as const) prototype[nama] = () => {};
  }

  /** A viewer called "__proto__" or "constructor" in a plain record writes into these. */
  const milikSemua = () => [Object, Object.prototype, Object.prototype.toString].flatMap(Object.getOwnPropertyNames);
  const bersih = new Set(milikSemua());

  const kirim = (data: string) => void soket?.dispatchEvent(new MessageEvent('message', { data }));

  async function maju(bingkai: number) {
    for (let i = 0; i < bingkai && globalThis.jamTangan; i++) {
      // By this clock the service's own heartbeat comes far too seldom.
      kirim('{"t":"hb"}');
      jamTangan.majuSekaligus(bingkaiMs);
      await jamTangan.maju(0);
    }
  }

  const bercabang = (isi: unknown): isi is Rekam => typeof isi === 'object' && isi !== null;
  const cabang = (isi: Rekam) => Object.entries(isi).slice(0, Array.isArray(isi) ? 1 : undefined);
  const ganti = (isi: Rekam, kunci: string, baru: unknown) =>
    Array.isArray(isi) ? [baru, ...isi.slice(1)] : { ...isi, [kunci]: baru };

  function* satuPerSatu(isi: unknown, buruk: unknown[], dalam: number): Generator<unknown> {
    if (dalam === 0 || !bercabang(isi)) return;
    for (const [kunci, nilai] of cabang(isi)) {
      for (const baru of [...buruk, ...satuPerSatu(nilai, buruk, dalam - 1)]) yield ganti(isi, kunci, baru);
    }
  }

  function sekaligus(isi: unknown, buruk: unknown, dalam: number): unknown {
    if (dalam === 0) return buruk;
    if (!bercabang(isi)) return isi;
    if (Array.isArray(isi)) return isi.map((satu) => sekaligus(satu, buruk, dalam - 1));
    return Object.fromEntries(cabang(isi).map(([kunci, nilai]) => [kunci, sekaligus(nilai, buruk, dalam - 1)]));
  }

  async function rusakkan({ wseq, seq, ...asli }: Rekam, buruk: unknown[]) {
    function kirimRusak(isi: unknown) {
      const pesan = { ...(isi as Rekam), t: asli.t } as Rekam;
      // So is another live.
      if (asli.t === 'tn_dunia') pesan.sesi = asli.sesi;
      if (bercabang(pesan.aturan) && bercabang(asli.aturan)) {
        pesan.aturan = { ...pesan.aturan };
        for (const nama of PEMILIH_HALAMAN) (pesan.aturan as Rekam)[nama] = asli.aturan[nama];
      }
      kirim(JSON.stringify(pesan));
    }
    // Settings have hundreds of parts, and their cleaners have tests of their own.
    const dalam = asli.t === 'tn_set' || asli.t === 'tn_atur' ? 2 : DALAM;
    dirusak = `${asli.t}: `;
    let nomor = 0;
    for (const isi of satuPerSatu(asli, buruk, dalam)) {
      kirimRusak(isi);
      // Each part is drawn once, and the next one with another of the bad values.
      if (++nomor % (buruk.length + 1) === 0) await maju(1);
    }
    for (let lapis = 1; lapis <= DALAM; lapis++) {
      for (const nilai of buruk) {
        const isi = sekaligus(asli, nilai, lapis);
        if (JSON.stringify(isi) === JSON.stringify(asli)) break;
        kirimRusak(isi);
        await maju(1);
      }
    }
    kirim(JSON.stringify(asli));
    dirusak = '';
  }

  globalThis.tetangga = {
    terakhir,
    ronde,
    kirim,
    maju,
    rusakkan,
    geserJam(ms) {
      geser += ms;
    },
    salah() {
      const tercemar = milikSemua().flatMap((nama) => (bersih.has(nama) ? [] : `every object has got "${nama}"`));
      const semua = [...salah, ...tercemar, ...('kena' in globalThis ? ['markup has run'] : [])];
      salah.clear();
      return semua;
    },
  };
}
