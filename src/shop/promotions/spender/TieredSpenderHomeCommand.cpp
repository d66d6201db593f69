/*
 * Runs the event's main screen on the base command's loop. Clicks inside a tier's row open its
 * prizes or start the award screen; a click elsewhere, or the header's back button, sets a result
 * and so ends the loop. Redeeming and expanding ask for an update through shouldUpdate, which the
 * loop handles on its next pass.
 */
#include "shop/promotions/spender/TieredSpenderHomeCommand.h"

#include "menu/header/HeaderEntry.h"
#include "shop/promotions/spender/TieredSpenderAwardCommand.h"
#include "shop/promotions/spender/TieredSpenderHomePanel.h"
#include "shop/promotions/spender/TieredSpenderManagerCommand.h"
#include "tutorial/state/FTELogic.h"
#include "tutorial/tours/FTEMessageCommand.h"

Ref<TieredSpenderHomeCommand> TieredSpenderHomeCommand::Create(BaseCommand* parent) {
  const auto command = CreateAs<TieredSpenderHomeCommand>(parent);
  command->takesBackKey = true;
  // Clears an earlier failure before this screen starts to wait for the model.
  if (auto* manager = TieredSpenderManagerCommand::Instance()) manager->TryAgain();
  return command;
}

Ref<TieredSpenderPanel> TieredSpenderHomeCommand::CreatePanel() { return CreateTieredSpenderHomePanel(); }

void TieredSpenderHomeCommand::CheckForFte() {
  if (FTELogic::ShowTieredSpender()) FTEMessageCommand::Create(this, MessageTours::TieredSpender)->RunAndDestroy();
}

void TieredSpenderHomeCommand::OnAfterDependency() {
  const auto handle = HeaderCommand::TemplateAllVisible();
  handle->Init("TieredSpender.HomeHeader", HeaderMode::Sub, ColorLogic::TieredSpender);
  handle->SetSubheader("TieredSpender.HomeSubheader");
  handle->onBackButton.Add(this, [this] { SetResult(Result::HomeBack); });
  HeaderEntry::Show(this, handle);
}

Routine TieredSpenderHomeCommand::ProcessClick(Ref<GameObject> clicked) {
  auto* row = clicked->FindInParents<TieredSpenderTierEntryComponent>();
  if (!row) {
    SetResult(Result::Clicked);
  } else if (row->IsRedeemButton(clicked)) {
    co_await Redeem();
  } else {
    row->Expand();
    // The update brings the scroll view back within its bounds after the list of prizes has opened
    // or closed.
    shouldUpdate = true;
  }
}

// The award screen reloads the profile, and has the manager load the model again.
Routine TieredSpenderHomeCommand::Redeem() {
  const TieredSpenderModel::Tier* reached = tieredSpenderModel.FindLastRedeemableTier();
  // Copied, as the pointer leads into a model that an update may replace. The tier is the highest
  // redeemable one, whichever row was tapped.
  const auto newTier = reached ? std::optional(*reached) : std::nullopt;
  const auto award = co_await Call(TieredSpenderAwardCommand::Create(this, tieredSpenderModel, -1, newTier));
  if (award->result == TieredSpenderAwardCommand::Result::Success) shouldUpdate = true;
}
