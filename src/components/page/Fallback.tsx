import { useEffect, useState } from 'react';
import { Container } from './Container';
import { Loading } from './Loading';

/** A host answers sooner: the page would flash, and drawing it would delay what it waits for. */
const QUIET = 200;

/** The page that is shown while a root view can't draw its first screen yet. */
export function Fallback() {
  const [isLong, setIsLong] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setIsLong(true), QUIET);
    return () => clearTimeout(timer);
  }, []);
  return <Container hasHeader={false}>{isLong && <Loading />}</Container>;
}
