#include <gtest/gtest.h>

#include "core/strings/StringTable.h"
#include "engine/object/World.h"
#include "menu/title/JexLogoPanel.h"
#include "menu/title/TitlePanel.h"
#include "ui/PanelFactory.h"

namespace {
struct TitleScreens : testing::Test {
  TitleScreens() { world.Root()->Add<PanelFactory>(); }
  Label* Find(const char* name) { return world.Root()->FindByName(name)->Find<Label>(); }
  World world;
};
}  // namespace

TEST_F(TitleScreens, TheCopyrightLineFadesOut) {
  const auto title = CreateTitlePanel();
  const auto fading = title->StartRoutine(title->FadeCopyright(1));
  world.Step(0.25);
  EXPECT_NEAR(Find("copyright")->Alpha(), 0.75, 0.01);
  for (int frame = 0; frame < 4; ++frame) world.Step(0.3);
  EXPECT_EQ(Find("copyright")->Alpha(), 0);
  EXPECT_TRUE(fading->HasEnded());
  title->Show();
  EXPECT_FALSE(Find("copyright")->gameObject->IsActiveInTree());
}

TEST_F(TitleScreens, QuitLabelIsShownOnlyIfTheWordIsShort) {
  StringTable::SetLanguageByCode("en");
  const auto logo = CreateJexLogoPanel();
  EXPECT_EQ(Find("quitLabel")->Text(), StringTable::GetExpandedString("FooterNavPanel.Exit"));
  StringTable::SetLanguageByCode("de");
  EXPECT_EQ(Find("quitLabel")->Text(), "");
  StringTable::SetLanguageByCode("en");
  EXPECT_NE(Find("quitLabel")->Text(), "");
}
