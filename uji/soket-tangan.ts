declare global {
  /** Hands the page a message as if the service had sent it, and returns when the page has dealt with it. */
  var dariLayanan: (pesan: object) => void;
}

/** Puts a socket that is fed by hand in place of the game socket. It runs as a page's first script. */
export function pasangSoketTangan(): void {
  globalThis.WebSocket = new Proxy(WebSocket, {
    construct(Asli, [alamat, protokol]) {
      if (!String(alamat).includes('/v1/game/ws')) return new Asli(alamat, protokol);
      const soket = { readyState: 1, onopen() {}, onmessage(_: { data: string }) {}, send() {}, close() {} };
      queueMicrotask(() => soket.onopen());
      globalThis.dariLayanan = (pesan) => soket.onmessage({ data: JSON.stringify(pesan) });
      return soket;
    },
  });
}
