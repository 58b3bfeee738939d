import { startDemo } from '../../../demo/server';
import { DependencyManager, type Services } from '../../core/DependencyManager';
import { Http } from '../../core/http/Http';
import { createMemoryStorageProvider } from '../../core/storage/providers';

type Account = { id: string; secret: string };

export const VIEWER: Account = { id: 'viewer@parvel.test', secret: 'watch' };

/** Has the data layer ask a sample service of the test's own, signed in where an account is given. */
export async function connectDemo(account?: Account) {
  const demo = await startDemo();
  const storageProvider = createMemoryStorageProvider();
  const httpService = new Http({ baseUrl: `${demo.url}/api/v2`, storageProvider });
  if (account) {
    const { parsedData } = (await httpService.post('/login', account)) as {
      parsedData: { authorisationToken: string };
    };
    await storageProvider.set('authToken', parsedData.authorisationToken);
  }
  DependencyManager.init({ httpService } as Services);
  return demo;
}
