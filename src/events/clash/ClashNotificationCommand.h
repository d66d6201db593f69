#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "events/EventDeepLinks.h"

class ClashNotificationPanel;

// Announces that a contest of the player's club begins, and offers to play.
class ClashNotificationCommand final : public TypedBaseCommand<ClashNotificationCommand> {
 public:
  enum class Result { None, Close, PlayClashGame, EnterCoinGameScreen };

  static Ref<ClashNotificationCommand> Create(BaseCommand* parent, const ClashNotificationEndDeepLink& contest);

  Result result = Result::None;

 private:
  Routine RunInternal() override;
  void ShowTurfWar(const TurfWarData& war);

  std::optional<ClubClashEvent> eventReference;  // null: the next event
  std::optional<TurfWarData> turfWarEventReference;
  Ref<ClashNotificationPanel> clashPanel;
};
