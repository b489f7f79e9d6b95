import { checks, end, runAll } from './steps.ts';

end(await runAll(checks));
