import { versioned } from '../../platform/resources/resourceVersion';
import { cfg } from '../cfg';
import { services } from '../services';

/** The full address of an art file, with the hash of its version in its name. Without a CDN the path stays as it is. */
export function fullVerPath(path: string): string {
  const plain = path.replace('\\', '/').replace('//', '/').replace(/^\//, '');
  if (!cfg.resCdn) return plain;
  const key = plain.replace('res/', '');
  const versions = services.fileVersions();
  const hash = versions && Object.hasOwn(versions, key) ? versions[key] : '';
  return `${cfg.resCdn.replace(/\/$/, '')}/${hash ? versioned(key, hash) : plain}`;
}
