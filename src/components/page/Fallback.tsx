import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { HeaderLine } from '#/components/navigation/HeaderLine';
import { Container } from './Container';
import { Loading } from './Loading';

/** In ms. A host usually answers sooner: the page would flash, and rendering it would delay the first screen. */
const SPINNER_DELAY = 200;

/** The page that is shown while a root view can't render its first screen yet. The user can go back from it. */
export function Fallback() {
  const [isSlow, setIsSlow] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setIsSlow(true), SPINNER_DELAY);
    return () => clearTimeout(timer);
  }, []);
  return (
    <Container hasHeader={false}>
      {isSlow && (
        <>
          <HeaderLine />
          <View style={{ flex: 1 }}>
            <Loading />
          </View>
        </>
      )}
    </Container>
  );
}
