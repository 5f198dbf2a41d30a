/** Lights up ladder rows by their action's id, each until `lamaMs` after its latest turn. */
export function buatNyalaBaris(wadah: readonly Element[], lamaMs: number) {
  const jadwal = new Map<HTMLElement, ReturnType<typeof setTimeout>>();

  function padamkan(baris: HTMLElement) {
    clearTimeout(jadwal.get(baris));
    jadwal.delete(baris);
    baris.classList.remove('nyala');
  }

  return {
    /** `hias` gives each row that has the id the class `nyala`, and what else goes with it. */
    nyalakan(id: string, hias: (baris: HTMLElement) => void) {
      const semua = wadah.flatMap((satu) => [...satu.querySelectorAll<HTMLElement>('[data-id]')]);
      for (const baris of semua.filter(({ dataset }) => dataset.id === id)) {
        hias(baris);
        clearTimeout(jadwal.get(baris));
        jadwal.set(baris, setTimeout(padamkan, lamaMs, baris));
      }
    },
    padamkanSemua() {
      for (const baris of jadwal.keys()) padamkan(baris);
    },
  };
}
