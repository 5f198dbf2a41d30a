// The local service as a process of its own, for tests that kill it: tsx uji/layanan-proses.ts PORT FOLDER [PAGES]
// PAGES is the folder of the built pages or the address of a server that has them. The message "putus" cuts every
// connection, as a bad network does.
import type { Socket } from 'node:net';
import { jalankanLayanan } from '../layanan';
import { halamanDari } from './teruskan';

const [port, data, halaman = ''] = process.argv.slice(2);
const { asal, server } = await jalankanLayanan({ port: Number(port), data, diam: true, ...halamanDari(halaman) });

const sambungan = new Set<Socket>();
server.on('connection', (soket: Socket) => {
  sambungan.add(soket);
  soket.on('close', () => sambungan.delete(soket));
});
process.on('message', () => {
  for (const soket of sambungan) soket.destroy();
});
process.on('disconnect', () => process.exit());
console.log(asal);
