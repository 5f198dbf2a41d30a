/** Above every number that the browser gives its own timers. */
const NOMOR_AWAL = 1e9;

/**
 * Behind the broadcasting program this page is hidden all evening, and a browser wakes the timers of a hidden page once a
 * minute: a pause between two steps, a save or a new connection would take that long. Those of a worker keep their time,
 * so from here on they wake the page's.
 */
export function jagaTimer(): void {
  const isi = 'onmessage = ({ data: [id, ms] }) => setTimeout(postMessage, ms, id)';
  const pekerja = new Worker(URL.createObjectURL(new Blob([isi], { type: 'text/javascript' })));
  const tugas = new Map<number, () => void>();
  const asli = globalThis.clearTimeout;
  let nomor = NOMOR_AWAL;

  const pasang =
    (ulang: boolean) =>
    (kerja: (...isi: unknown[]) => void, ms = 0, ...isi: unknown[]) => {
      const id = ++nomor;
      const bangunkan = () => pekerja.postMessage([id, ms]);
      tugas.set(id, () => {
        if (ulang) bangunkan();
        else tugas.delete(id);
        kerja(...isi);
      });
      bangunkan();
      return id;
    };
  const lepas = (id?: number) => void (tugas.delete(id ?? 0) || asli(id));

  pekerja.onmessage = ({ data }: MessageEvent<number>) => tugas.get(data)?.();
  Object.assign(globalThis, {
    setTimeout: pasang(false),
    setInterval: pasang(true),
    clearTimeout: lepas,
    clearInterval: lepas,
  });
}
