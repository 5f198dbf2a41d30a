/** Where the output is a log, and no line can be written over, one is added this often. */
const JEDA_LOG_MS = 5000;

/** The build's line of progress: how many of how many, and what was made last. */
export function buatKemajuan(total: number) {
  const { stdout } = process;
  let jumlah = 0;
  let terakhir = Number.NEGATIVE_INFINITY;

  function tulis(nama: string) {
    const baris = `Making assets: ${jumlah} of ${total}  ${nama.replace(/^sv-\w+\/public\//, '')}`;
    if (stdout.isTTY) stdout.write(`\r${baris.slice(0, stdout.columns - 1)}\x1b[K${jumlah === total ? '\n' : ''}`);
    else if (jumlah === total || performance.now() - terakhir > JEDA_LOG_MS) {
      terakhir = performance.now();
      console.log(baris);
    }
  }

  if (total) tulis('');
  return (nama: string) => {
    jumlah++;
    tulis(nama);
  };
}
