/*
 * Holds the buttons of the chooser and creates one listener for them; Init sets the texts for a
 * calendar type, and the owner compares the clicked object with the public buttons.
 */
#pragma once
#include "core/terms/EventCalendarType.h"
#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"

// Offers stroke play, closest to the hole, or past results.
class EventCalendarPanel final : public BasePanel {
 public:
  void Init(EventCalendarType type);
  // The back button is private, so a caller can recognise it only as a click that matches none of
  // the others.
  Ref<ClickListener> CreateClickListener() const {
    return ListenTo(strokePlayButton, closetToTheHoleButton, pastResultsButton, backButton);
  }

  Part<Button> strokePlayButton{this, "strokePlayButton"};
  Part<Button> closetToTheHoleButton{this, "closetToTheHoleButton"};
  Part<Button> pastResultsButton{this, "pastResultsButton"};

 private:
  Part<Label> categoryLabel{this, "categoryLabel"};
  Part<Label> backLabel{this, "backLabel"};
  Part<Button> backButton{this, "backButton"};
};
Ref<EventCalendarPanel> CreateEventCalendarPanel();
