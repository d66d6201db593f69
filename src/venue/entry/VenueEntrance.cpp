/*
 * Takes a player who already has a place in a venue's room through to the loaded range.
 * `EnterVenueRoom` activates the place, builds the game session and the room from the response,
 * sends invitations, fetches sponsors and runs the loader, which calls back for the first view. A
 * failed activation or an unreadable game name stops the entry, while failed invitations or
 * sponsors are logged and passed over. Callers hold the place through `RoomPlace` until it is
 * handed to the game at the end.
 */
#include "venue/entry/VenueEntrance.h"

#include "core/logging/DebugUtils.h"
#include "core/strings/StringTable.h"
#include "core/text/StringHelper.h"
#include "data/images/ImageLoader.h"
#include "multiplayer/RoomPlace.h"
#include "multiplayer/lobby/LobbyEventQueue.h"
#include "multiplayer/match/identifier/MpGameIdentifier.h"
#include "net/api/catalogue/GetPromosRequest.h"
#include "net/api/multiplayer/ActivateRequest.h"
#include "net/api/multiplayer/InviteRequest.h"
#include "net/transport/ClientSession.h"
#include "net/transport/Send.h"
#include "net/transport/game/RavorerLogic.h"
#include "net/transport/game/RavorerRequestHandler.h"
#include "play/game/flow/LoadGameCommand.h"
#include "play/shot/setup/ShotDefaults.h"
#include "play/world/camera/CameraLogic.h"
#include "services/adverts/AdLogic.h"
#include "services/adverts/ShowInterstitialAdVideoCommand.h"
#include "shop/equipment/EquipmentSavedPanel.h"
#include "social/invitations/InvitationManager.h"
#include "state/game/rules/GameSetup.h"
#include "state/player/PlayerLogic.h"
#include "venue/VelMoraEventHandlers.h"
#include "venue/VelMoraLogic.h"
#include "venue/VelmoraGameSession.h"

static VelMoraGameSettings SettingsOf(const MpGameIdentifier& game) {
  // The room id alone decides the type: `OpenRoom` sets one for private rooms and leaves it empty
  // for open ones.
  return {.roomType = game.velmoraRoomId.empty() ? RoomType::Open : RoomType::Private,
          .bay = VelMoraGameSettings::Bay::Bay1,
          .courseId = game.courseId,
          .dataName = game.EncodeNameString()};
}

// The player enters the room even if this fails.
static RoutineOf<bool> InviteFriends(Ref<BaseCommand> flow, MpGameIdentifier game, std::vector<std::string> friends) {
  // The parameters are taken by value because a coroutine may still need them after the caller's
  // temporaries are gone.
  const auto request = New<InviteRequest>();
  // The braces are added before the encoding, so they are encoded with the data.
  request->msg = StringHelper::EncodeUrl("{" + game.EncodeDataString() + "}");
  request->reserveSlot = true;
  request->actors = std::move(friends);
  const SendOptions options{.message = StringTable::GetString("FriendsCCMultiInvitesSent"),
                            .showFailureMessage = false};
  const bool areInvited = co_await Send(flow, request, options);
  if (!areInvited) DebugUtils::LogError("Unable to complete InviteRequest:Velmora");
  // This and the change of host happen even if the request failed, since the player goes on into
  // the room either way.
  RavorerRequestHandler::Instance().DispatchEvents(request->GetEventList());
  VelMoraLogic::HandleNewHost(PlayerLogic::CurrentPlayer()->userId);
  co_return areInvited;
}

static Routine LoadSponsors(Ref<BaseCommand> flow) {
  const auto request = New<GetPromosRequest>();
  request->filter = GetPromosRequest::PromoFilter::Velmora;
  const SendOptions options{.message = StringTable::GetString("webrequest.gettingpromoitems"),
                            .showFailureMessage = false};
  if (co_await Send(flow, request, options)) {
    VelMoraLogic::HandlePromoAds(*request->response);
  } else {
    // The range can load without sponsors, so this is logged and the caller isn't told.
    DebugUtils::LogError("Unable to complete PromoRequest:Velmora");
  }
}

static const CoverageDef* FirstView() {
  // The loader calls this while it runs, not when it is set up. The player is placed and given a
  // club and swing before the camera is looked up.
  GameLogic::MoveActivePlayerToTee();
  GameLogic::SetVelmoraShotDefaults();
  GameLogic::SetVelmoraDefaultClubAndSwingType();
  return CameraLogic::FindAvatarCamera();
}

RoutineOf<bool> EnterVenueRoom(Ref<BaseCommand> flow, VenueEntrance entrance) {
  // Opened before the first request, so that events arriving during activation and loading aren't
  // lost. The session receives them below.
  const auto meanwhile = LobbyEventQueue::Open();
  const auto request = New<ActivateRequest>();
  request->canModerate = entrance.isModerator;
  const SendOptions options{.message = StringTable::GetString("webrequest.loadingGame"),
                            .allowCancel = CancelFlags::AfterError};
  if (!co_await Send(flow, request, options)) co_return false;
  const auto game = MpGameIdentifier::CreateFromNameString(request->response->name);
  if (!game) co_return false;
  // The session and the room are set up before the response's events go out, so handlers run with
  // the new game in place.
  GameLogic::HandleVelMoraGameSession(*game);
  const auto room = RavorerLogic::CreateGame(*request->response);
  RavorerRequestHandler::Instance().DispatchEvents(request->GetEventList());
  VelMoraLogic::ApplyGameSettings(SettingsOf(*game));

  // With nobody to invite this is true without a request, which also keeps the message at the end
  // from appearing.
  const bool areInvited = entrance.inviteList.empty() || co_await InviteFriends(flow, *game, entrance.inviteList);
  co_await LoadSponsors(flow);
  ImageLoader::PurgeAll();
  InvitationManager::ClearCancelledGame();
  const auto loader = LoadGameCommand::Create(flow, LoadGameCommand::Mode::Game,
                                              LoadGameCommand::ShowGameLoader | LoadGameCommand::LoadBackdrop);
  loader->coverageDefProvider = FirstView;
  co_await Call(loader);
  // Set once loading is over, so the room doesn't count as active while the range is still being
  // built.
  ClientSession::Instance().activeRavorerGame = room;
  VelMoraLogic::Session()->newsBefore = meanwhile;
  // From here on the game owns the place. On the earlier failures it stays with the command that
  // called `HoldFor`.
  RoomPlace::PassToGame();
  if (!areInvited) EquipmentSavedPanel::ShowText(StringTable::GetString("Venue.NotInvited"));
  co_return true;
}

Routine ShowVenueAdvert(Ref<BaseCommand> flow) {
  // Reading the flag also clears it, so one setting of it gives at most one advert. On a platform
  // without adverts the first test ends the line and the flag is left as it is.
  if (!AdLogic::ShowAdsOnPlatform() || !std::exchange(*AdLogic::shouldShowMultiplayerLobbyAd, false)) co_return;
  co_await Call(ShowInterstitialAdVideoCommand::Create(flow, InterstitialAdVideoPlacement::LoadGame));
}
