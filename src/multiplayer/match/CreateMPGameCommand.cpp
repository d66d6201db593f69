#include "multiplayer/match/CreateMPGameCommand.h"

#include "menu/header/HeaderEntry.h"
#include "multiplayer/match/CreateCoinsMpGameCommand.h"
#include "multiplayer/match/CreateInviteMpGameCommand.h"
#include "multiplayer/match/CreateQuickMpGameCommand.h"
#include "multiplayer/match/panels/MPVersusPanel.h"
#include "net/transport/ReloadPlayer.h"
#include "shop/equipment/ClubLogic.h"
#include "shop/equipment/rentals/ExpiredRentalCommand.h"
#include "social/FriendData.h"
#include "social/invitations/InviteFriendsCommand.h"
#include "state/devices/SwingDeviceManager.h"

using Selection = MPGameSelectionCommand::GameType;

Ref<CreateMPGameCommand> CreateMPGameCommand::Create(BaseCommand* parent, const DeepLinkPtr& link) {
  const auto command = TypedBaseCommand::Create(parent);
  if (const auto game = std::dynamic_pointer_cast<CreateMPGameDeepLink>(link)) {
    command->exitLink = game->exitLink;
    command->playFriends = game->playFriends;
  } else {
    command->deepLink = link;
  }
  return command;
}

Routine CreateMPGameCommand::RunInternal() {
  swingDeviceType = SwingDeviceManager::swingDeviceMode();
  if (swingDeviceType == SwingDeviceType::None) ShowHeader();
  while (co_await HasUsableClubs()) {
    if (playFriends) {
      if (co_await PlayWithFriend()) co_return;
    } else if (swingDeviceType != SwingDeviceType::None) {
      if (co_await PlayWithDevice()) co_return;
    } else if (co_await PlayForCoins()) {
      co_return;
    }
  }
}

void CreateMPGameCommand::ShowHeader() {
  const auto handle = playFriends ? HeaderCommand::TemplateNoPlayerData() : HeaderCommand::TemplateCurrency();
  if (playFriends) {
    handle->mode = HeaderMode::Hide;
  } else {
    handle->Init("roomSelect.roomSelection", HeaderMode::Sub, ColorLogic::JexGreen);
    handle->onBackButton.Add(this, [this] { Leave(Result::NoGame); });
    handle->onCountryClubButton.Add(this, [this] { Leave(Result::CountryClub); });
  }
  HeaderEntry::Show(this, handle);
}
void CreateMPGameCommand::Leave(Result with) {
  result = with;
  if (IsRunning()) Exit();
}

RoutineOf<bool> CreateMPGameCommand::HasUsableClubs() {
  co_await LoadPlayer(Ref<BaseCommand>(this), PlayerPart::Bag);
  if (!ClubLogic::PlayerHasEquippedExpiredClubs()) co_return true;
  const auto rentals = co_await Call(ExpiredRentalCommand::Create(this));
  co_return rentals->result == ExpiredRentalCommand::Result::PlayGame;
}

RoutineOf<std::optional<MpGameIdentifier::HoleGroup>> CreateMPGameCommand::ChooseHoles(Selection gameType) {
  const auto selection = co_await Call(MPGameSelectionCommand::Create(this, gameType));
  if (selection->result == MPGameSelectionCommand::Result::NoSelection) co_return std::nullopt;
  co_return selection->holeGroup;
}

RoutineOf<std::vector<std::string>> CreateMPGameCommand::ChooseFriends() {
  const auto picker = InviteFriendsCommand::Create(this);
  hasPressedInvite = false;
  picker->maxCount = 1;
  picker->OnInvitePressed.Add(this, [this] { hasPressedInvite = true; });
  const auto end = picker->RunAndWait();
  co_await Until([this, end] { return hasPressedInvite || !end.KeepWaiting(); });
  std::vector<std::string> userIds;
  if (hasPressedInvite) {
    for (const auto& chosen : picker->selectedFriends) userIds.push_back(chosen->userId);
  }
  picker->Destroy();
  co_return userIds;
}

RoutineOf<bool> CreateMPGameCommand::PlayWithFriend() {
  using Invited = CreateInviteMpGameCommand::Result;
  const bool hasDevice = swingDeviceType != SwingDeviceType::None;
  for (;;) {
    const auto userIds = co_await ChooseFriends();
    if (userIds.empty()) co_return true;
    const auto holes = co_await ChooseHoles(hasDevice ? Selection::SwingDeviceFriendPlay : Selection::FriendPlay);
    if (!holes) continue;

    const auto game = CreateInviteMpGameCommand::Create(this, userIds);
    game->holeGroup = *holes;
    co_await Call(game);
    if (game->result == Invited::Cancel) continue;
    const bool isPlayed = game->result == Invited::PlayGame;
    result = isPlayed ? Result::PlayGame : Result::JoinInvitedGame;
    if (isPlayed) versusPanel = game->versusPanel;
    co_return true;
  }
}

RoutineOf<bool> CreateMPGameCommand::PlayWithDevice() {
  const auto holes = co_await ChooseHoles(Selection::SwingDeviceQuickPlay);
  if (!holes) co_return true;
  const auto game = CreateQuickMpGameCommand::Create(this);
  game->holeGroup = *holes;
  co_await Call(game);
  if (game->result != CreateQuickMpGameCommand::Result::PlayGame) {
    co_return swingDeviceType == SwingDeviceType::SkyTrak;  // with another device the holes are asked for again
  }
  result = Result::PlayGame;
  versusPanel = game->versusPanel;
  co_return true;
}

RoutineOf<bool> CreateMPGameCommand::PlayForCoins() {
  const auto game = co_await Call(CreateCoinsMpGameCommand::Create(this, deepLink));
  switch (game->result) {
    case CreateCoinsMpGameCommand::Result::Cancel: break;
    case CreateCoinsMpGameCommand::Result::PlayGame: result = Result::PlayGame; break;
    case CreateCoinsMpGameCommand::Result::Zazuraz: result = Result::Zazuraz; break;
    case CreateCoinsMpGameCommand::Result::CountryClub: result = Result::CountryClub; break;
    case CreateCoinsMpGameCommand::Result::Shootout: result = Result::Shootout; break;
  }
  versusPanel = game->versusPanel;
  co_return true;
}
