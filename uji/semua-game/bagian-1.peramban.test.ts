/*
 * Calls ujiBagian with the path of this very file.
 */
import { ujiBagian } from './uji-baris';

ujiBagian(import.meta.filename);
