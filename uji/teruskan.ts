import { type IncomingMessage, request, type ServerResponse } from 'node:http';

/** Answers page requests with what another server of this computer has. */
export const teruskanKe =
  (alamat: string) =>
  ({ url = '/', method, headers }: IncomingMessage, res: ServerResponse) => {
    const minta = request(new URL(url, alamat), { method, headers }, (jawab) => {
      res.writeHead(jawab.statusCode ?? 500, jawab.headers);
      jawab.pipe(res);
    });
    minta.on('error', () => res.destroy());
    minta.end();
  };

/** The pages of a test's service: the folder of built ones, which open much faster, or a server that has their sources. */
export const halamanDari = (tempat: string) =>
  tempat.startsWith('http') ? { sumber: teruskanKe(tempat) } : { halaman: tempat };
