// The local service as a process of its own, for tests that kill it: tsx uji/layanan-proses.ts PORT FOLDER
import { jalankanLayanan } from '../layanan';

const [port, data] = process.argv.slice(2);
jalankanLayanan({ port: Number(port), data, diam: true }).then(({ asal }) => console.log(asal));
