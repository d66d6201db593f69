/*
 * Shows the result panel and waits until a button or the back key decides the command's result.
 * `Create` hands over the notice, `RunShootoutsCommand` fills the panel from it and listens to the
 * clicks, and `Cleanup` destroys the panel. Close and back cancel the command, while the other
 * known buttons all produce the same link to the shootout.
 */
#include "events/shootouts/notice/ShootoutsRoundNotificationCommand.h"

#include "core/events/ApplicationEventManager.h"
#include "events/shootouts/notice/ShootoutsRoundNotificationPanel.h"
#include "events/shootouts/theme/ShootoutsThemeCommands.h"
#include "services/RateAppLogic.h"
#include "ui/OwnPanel.h"

using Result = ShootoutsCommandResult;

Ref<ShootoutsRoundNotificationCommand> ShootoutsRoundNotificationCommand::Create(
    BaseCommand* parent, const ShootoutsModelPtr& model,
    const std::shared_ptr<ShootoutsRoundNotification>& shootoutsRoundNotification) {
  // The notice must not be null: it supplies the shootout's id here if there is no model, and the
  // running command dereferences it.
  const auto command = model ? CreateShootoutsRootCommand<ShootoutsRoundNotificationCommand>(parent, model)
                             : CreateShootoutsRootCommand<ShootoutsRoundNotificationCommand>(
                                   parent, shootoutsRoundNotification->shootoutId);
  command->shootoutsRoundNotification = shootoutsRoundNotification;
  return command;
}

RoutineOf<bool> ShootoutsRoundNotificationCommand::GetDependencies() { return Need<ShootoutsLoadBundle>(); }
void ShootoutsRoundNotificationCommand::Cleanup() {
  // Null if the command ends before the panel was created.
  if (shootoutsRoundNotificationPanel) shootoutsRoundNotificationPanel->Destroy();
}

Routine ShootoutsRoundNotificationCommand::RunShootoutsCommand() {
  using Archetype = ShootoutsRoundNotificationButton::ArchetypeType;
  const ShootoutsRoundNotification& notice = *shootoutsRoundNotification;
  shootoutsRoundNotificationPanel = OwnPanel(this, CreateShootoutsRoundNotificationPanel());
  shootoutsRoundNotificationPanel->Init(notice);
  constexpr std::int32_t kTopTen = 10;
  // Rank 10 still counts, rank 11 doesn't.
  const bool isInTopTen = notice.leaderboardEntry.rank <= kTopTen;
  if (notice.status == ShootoutsRoundNotification::Status::Completed && isInTopTen) RateAppLogic::SetRateAppTrigger();

  const auto clicks = shootoutsRoundNotificationPanel->CreateClickListener();
  while (result.IsNone()) {
    const Ref<GameObject> clicked = co_await clicks->NextOrBack();
    const auto* button = clicked->Find<ShootoutsRoundNotificationButton>();
    const Archetype archetype = button ? button->GetArchetype() : Archetype::Invalid;
    // A click on an object without a known archetype sets no result, so the loop waits for the
    // next one. The back key has to be recognised by its object.
    if (archetype == Archetype::Close || clicked == ApplicationEventManager::AndroidBackKeyObject()) {
      result = Result::Canceled();
    } else if (archetype != Archetype::Invalid) {
      const auto link = std::make_shared<ShootoutDeepLink>();
      link->shootoutId = notice.shootoutId;
      resultDeepLink = link;
      result = Result::Success();
    }
  }
}
