#pragma once
#include "ui/BasePanel.h"

class BaseCommand;

// Dims the course behind a screen that was made for the menus, where it has their backdrop.
class CourseCoverPanel final : public BasePanel {
 public:
  static void ShowBehind(BaseCommand& screen);  // until that is destroyed
};
Ref<CourseCoverPanel> CreateCourseCoverPanel();
