/*
 * Puts a header and a choice of holes on the versus screen, then waits for a click or the back
 * button. The result and the hole group are set together, and only for a known button. When the
 * command is destroyed, that result decides how the header is removed.
 */
#include "multiplayer/match/MPGameSelectionCommand.h"

#include "menu/header/HeaderCommand.h"
#include "multiplayer/match/panels/MPVersusPanel.h"
#include "ui/look/ColorLogic.h"

using HoleGroup = MpGameIdentifier::HoleGroup;

Ref<MPGameSelectionCommand> MPGameSelectionCommand::Create(BaseCommand* parent, GameType gameType) {
  const auto command = TypedBaseCommand::Create(parent);
  command->gameType = gameType;
  return command;
}

// No click and an unknown button both give nullopt, which leaves the result at NoSelection.
static std::optional<HoleGroup> HolesOf(const GameObject* clicked) {
  if (!clicked) return std::nullopt;
  if (clicked->name == "Button3Hole") return HoleGroup::Random3;
  if (clicked->name == "Button9Hole") return HoleGroup::Any9;
  return clicked->name == "ButtonAnyHole" ? std::optional(HoleGroup::Any) : std::nullopt;
}

Routine MPGameSelectionCommand::RunInternal() {
  navHandle = HeaderCommand::TemplateNoPlayerData();
  navHandle->Init("HeadToHead", HeaderMode::Sub, ColorLogic::JexGreen);
  // Only sets a flag, which the wait below checks, so the routine ends by its normal path.
  navHandle->onBackButton.Add(this, [this] { hasGoneBack = true; });
  HeaderCommand::Create(nullptr)->CreateHandle(navHandle);
  if (!versusPanel) {
    versusPanel = Own(CreateMPVersusPanel());
    versusPanel->Init();
  }
  const bool isWithFriend = gameType == GameType::FriendPlay || gameType == GameType::SwingDeviceFriendPlay;
  if (isWithFriend) {
    versusPanel->ShowGameSelectFriendPlay();
  } else {
    versusPanel->ShowGameSelectQuickPlay();
  }

  const auto clicks = versusPanel->CreateGameSelectClickListener();
  clicks->EnableDeviceKeys();
  co_await Until([this, clicks = &*clicks] { return hasGoneBack || !clicks->IsEmpty(); });
  // The flag isn't checked again here: a hole button clicked before the wait ended counts even if
  // the player also went back.
  const auto chosen = HolesOf(clicks->Pop());
  if (!chosen) co_return;
  holeGroup = *chosen;
  result = Result::Success;
}

void MPGameSelectionCommand::Destroyed() {
  HeaderCommand* const header = HeaderCommand::Instance();
  // The handle is null if the command is destroyed before its routine has begun.
  if (!header || !navHandle) return;
  // After a choice the next screen brings a header of its own.
  result == Result::Success ? header->DestroyHandleNoBack(navHandle) : header->DestroyHandle(navHandle);
}
