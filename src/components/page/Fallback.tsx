import { useEffect, useState } from 'react';
import { Container } from './Container';
import { Loading } from './Loading';

/** In ms. A host usually answers sooner: the page would flash, and rendering it would delay the first screen. */
const QUIET = 200;

/** The page that is shown while a root view can't render its first screen yet. */
export function Fallback() {
  const [isLong, setIsLong] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setIsLong(true), QUIET);
    return () => clearTimeout(timer);
  }, []);
  return <Container hasHeader={false}>{isLong && <Loading />}</Container>;
}
