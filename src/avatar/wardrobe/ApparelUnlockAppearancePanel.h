#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"

// Offers the second set of apparel, which is only seen.
class ApparelUnlockAppearancePanel final : public BasePanel {
 public:
  Part<Button> notNowButton{this, "notNowButton"}, unlockButton{this, "unlockButton"};

  void Init(std::int32_t price) { unlockPrice->SetText(std::to_string(price)); }
  Ref<ClickListener> CreateClickListener() const { return ListenTo(notNowButton, unlockButton); }

 private:
  Part<Label> unlockPrice{this, "unlockPrice"};
};

Ref<ApparelUnlockAppearancePanel> CreateApparelUnlockAppearancePanel();
