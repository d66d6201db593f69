/*
 * Connects the client of the offer wall, loads its content and shows it on request.
 * `NotifyConfigLoaded` and `CreateSession` may come in either order: a session asked for too early
 * is remembered and created after connecting. Content can be requested only once a placement
 * exists, and `isRequestingContent` keeps `RequestContent` from starting a second request while
 * one is pending.
 */
#include "services/credits/TapjoyManager.h"

#include "account/consent/GDPRManager.h"
#include "core/app/Globals.h"
#include "core/config/MobileConfigAdverts.h"
#include "engine/data/Conversion.h"
#include "engine/outside/OfferWallClient.h"
#include "options/sound/MusicCommand.h"
#include "services/ErrorTrackingManager.h"
#include "services/adverts/AdLogic.h"
#include "state/player/PlayerLogic.h"

static OfferWallClient& Wall() { return OfferWallClient::Instance(); }

TapjoyManager& TapjoyManager::Instance() {
  // The reference is weak, so the service is added again if the earlier one is gone.
  if (!*instance) *instance = AddService<TapjoyManager>();
  return **instance;
}

static void SendConsentToOfferWall(GDPRManager::State consent) {
  using enum GDPRManager::State;
  switch (consent) {
    case NO_CONSENT_REQUIRED: return Wall().SetSubjectToRegulation(false);
    case CONSENT_REQUIRED: return Wall().SetSubjectToRegulation(true);
    case CONSENT_DENIED: return Wall().SetUserConsent("0");
    case CONSENT_GRANTED: return Wall().SetUserConsent("1");
    // In any other state nothing is sent, and the client keeps what it was last told.
    default: return;
  }
}

void TapjoyManager::NotifyConfigLoaded() {
  const auto& config = AdLogic::AdConfig().offerWall;
  // Later calls do nothing once connected, while a missing or inactive configuration leaves room
  // for another try.
  if (initialized || !config || !config->isActive) return;
  placementName = config->placementName;
  ListenToClient();
  GDPRManager::onGDPRStateChanged->Add(this, SendConsentToOfferWall);
  // The listener reports only changes, so the current state is sent by hand, before connecting.
  SendConsentToOfferWall(GDPRManager::GetState());
  Wall().Connect(config->sdkKey);
  initialized = true;
  if (deferSession) CreateSession();
}

void TapjoyManager::CreateSession() {
  // Called before connecting, this sets the flag and returns; `NotifyConfigLoaded` then calls
  // again, which clears it and goes on.
  deferSession = !initialized;
  const auto& player = PlayerLogic::CurrentPlayer();
  if (deferSession || !player) return;
  Wall().SetUserId(ToText(player->csUserId));
  Wall().CreatePlacement(placementName);
  hasPlacement = true;
  RequestContent();
}

void TapjoyManager::OpenTapjoyOfferwall() {
  if (!hasPlacement) return;
  if (Wall().IsContentAvailable(placementName)) {
    Wall().ShowContent(placementName);
  } else {
    // Nothing opens this time; the player has to press again once the content has loaded.
    RequestContent();
  }
}

void TapjoyManager::RequestContent() {
  if (!std::exchange(isRequestingContent, true)) Wall().RequestContent(placementName);
}

void TapjoyManager::ListenToClient() {
  // Success and failure both clear the flag, or a failed request would block later ones.
  Wall().onRequestSucceeded.Add(this, [this] { isRequestingContent = false; });
  Wall().onRequestFailed.Add(this, [this] { isRequestingContent = false; });
  Wall().onContentShown.Add(this, &TapjoyManager::OnContentShown);
  Wall().onContentDismissed.Add(this, &TapjoyManager::OnContentDismissed);
}

void TapjoyManager::OnContentShown() {
  if (MusicCommand* music = MusicCommand::Instance()) music->StopMusic();
  ErrorTrackingManager::LeaveBreadcrumb("TapjoyManager HandlePlacementContentShow");
}
void TapjoyManager::OnContentDismissed() {
  if (MusicCommand* music = MusicCommand::Instance()) music->PlayMusic(MusicCommand::MusicMode::UI);
  ErrorTrackingManager::LeaveBreadcrumb("TapjoyManager HandlePlacementContentDismiss");
  Wall().RequestContent(placementName);
}
