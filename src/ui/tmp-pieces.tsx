import { useLocalSearchParams } from 'expo-router';
import { useState } from 'react';
import { View } from 'react-native';
import { ForceUpdateMode } from '@/features/app-updates/ForceUpdateMode';
import { MaintenanceMode } from '@/features/app-updates/MaintenanceMode';
import { Button } from '@/plinth/buttons';
import { useNoticeBannersStackContext } from '@/plinth/notices';
import { BodyText } from '@/plinth/text';
import { ErrorFallback } from '@/ui/error/ErrorFallback';
import { FloatingButtons } from '@/ui/floating-buttons/FloatingButtons';
import { HeaderRight } from '@/ui/headers/HeaderRight';
import { DefaultHeaderLeft } from '@/ui/headers/DefaultHeaderLeft';
import { LoadingAnimation } from '@/ui/loading/LoadingAnimation';
import { Modal } from '@/ui/modal/Modal';
import { NotFoundView } from '@/ui/not-found/NotFoundView';
import { NotFoundViewV2 } from '@/ui/not-found/NotFoundViewV2';
import { OrganizationLink } from '@/ui/organization-links/OrganizationLink';
import { PageWrapper } from '@/ui/page/PageWrapper';
import { SignedOutView } from '@/ui/signed-out/SignedOutView';

function Crash(): null { throw new Error('Bang'); }

function Pieces() {
  const { push } = useNoticeBannersStackContext();
  const [isOpen, setOpen] = useState(false);
  const [isBroken, setBroken] = useState(false);
  return (
    <PageWrapper contentContainerStyle={{ padding: 8 }}>
      <View style={{ gap: 16, alignItems: 'flex-start' }}>
        <View style={{ flexDirection: 'row', alignSelf: 'stretch', justifyContent: 'space-between' }}>
          <DefaultHeaderLeft />
          <HeaderRight items={[{ key: 'a', icon: 'IconEdit', accessibilityLabel: 'Edit' }, { key: 'b', icon: 'IconHeartStroke', accessibilityLabel: 'Like' }]} close={{ onPress: () => {}, accessibilityLabel: 'Close' }} />
        </View>
        <Button onPress={() => push({ text: 'Your promo code was applied to this bag', palette: 'success', autoHideTimeout: 'never' })}>Push banner</Button>
        <Button onPress={() => setOpen(true)}>Open dialog</Button>
        <Button onPress={() => setBroken(true)}>Crash</Button>
        <OrganizationLink.Base link={{ label: 'Accessibility statement', url: 'https://example.com', icon: 'https://placehold.co/64x48.png' }} />
        {Array.from({ length: 12 }, (_, i) => <BodyText key={i}>Kale, roasted sweet potato, goat cheese and a maple vinaigrette. Served warm with a slice of bread.</BodyText>)}
      </View>
      {isBroken && <Crash />}
      <Modal visible={isOpen} onRequestClose={() => setOpen(false)}>
        <Modal.Header onClose={() => setOpen(false)}>Leave this group order?</Modal.Header>
        <Modal.BodyText>Your dishes stay in the group’s bag until the host checks out.</Modal.BodyText>
        <Modal.Footer>
          <Button onPress={() => push({ text: 'Raised inside the dialog', palette: 'caution', autoHideTimeout: 'never' })}>Push here</Button>
        </Modal.Footer>
      </Modal>
      <FloatingButtons.Container anchor="full" style={{ flexDirection: 'row', justifyContent: 'space-between' }}>
        <FloatingButtons.Default palette="oatmeal" size="large">Reorder</FloatingButtons.Default>
        <FloatingButtons.Bag />
        <FloatingButtons.Bag showMessage={false} />
      </FloatingButtons.Container>
    </PageWrapper>
  );
}

const pieces = {
  error: () => <ErrorFallback error="x" />,
  update: () => <ForceUpdateMode />,
  maintenance: () => <MaintenanceMode />,
  loading: () => <LoadingAnimation />,
  notfound: () => <NotFoundView />,
  notfound2: () => <NotFoundViewV2 title="This dish has left the menu" description="Have a look at what else is there." btnLabel="See the menu" />,
  signedout: () => <SignedOutView redirectTo="/account/orders" />,
};

export default function PiecesPage() {
  const { piece } = useLocalSearchParams<{ piece?: keyof typeof pieces }>();
  return piece ? pieces[piece]() : <Pieces />;
}
