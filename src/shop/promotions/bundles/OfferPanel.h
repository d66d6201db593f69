#pragma once
#include "engine/data/TimeSpan.h"
#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "ui/BasePanel.h"

// The details of an offer, and its remaining time.
class OfferPanel : public BasePanel {
 public:
  Part<Button> closeButton{this, "closeButton"};

  void ShowTimeLeft(TimeSpan left) { expiresLabel->SetText(ExpiryText(left)); }
  virtual void OnOpened() {}

 protected:
  virtual std::string ExpiryText(TimeSpan left) const;  // the hours can exceed 24

 private:
  Part<Label> expiresLabel{this, "expiresLabel"};
};
