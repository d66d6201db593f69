#pragma once
#include "ui/BasePanel.h"

class BaseCommand;

// Dims the course behind a screen that was made for the menus and has no backdrop of its own.
class CourseCoverPanel final : public BasePanel {
 public:
  static void ShowBehind(BaseCommand& screen);  // until `screen` is destroyed
};
Ref<CourseCoverPanel> CreateCourseCoverPanel();
