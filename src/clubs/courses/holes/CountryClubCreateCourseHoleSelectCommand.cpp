/*
 * Runs the panel in which the holes of a course are chosen. Clicks are taken one at a time and
 * lead to the help, to the choice of a real course, or to the panel, which handles its remove
 * buttons. The panel writes each change straight into the shared course, so nothing is left to
 * save at the end and the command only reports Next or Back. The header's back button joins the
 * same listener as a fake back key click.
 */
#include "clubs/courses/holes/CountryClubCreateCourseHoleSelectCommand.h"

#include "clubs/courses/holes/CC_CourseHoleSelectEditPanel.h"
#include "core/config/MobileConfigRepository.h"
#include "core/logging/DebugUtils.h"
#include "engine/files/Settings.h"
#include "engine/ui/controls/Toggle.h"
#include "menu/header/HeaderEntry.h"
#include "play/game/select/CourseSelectionCommand.h"
#include "play/game/select/CourseSelector.h"
#include "ui/Covered.h"
#include "ui/OwnPanel.h"
#include "ui/dialogs/ConfirmPanel.h"

Ref<CountryClubCreateCourseHoleSelectCommand> CountryClubCreateCourseHoleSelectCommand::CreateWithDetail(
    BaseCommand* parent, std::shared_ptr<CountryClubCreateCourseData> course) {
  const auto command = TypedBaseCommand::Create(parent);
  command->course = std::move(course);
  return command;
}

static const std::string& HelpSetting() { return MobileConfigRepository::Vars().courseCreateHelpPromptKey; }

Routine CountryClubCreateCourseHoleSelectCommand::RunInternal() {
  holeSelectPanel = OwnPanel(this, CreateCC_CourseHoleSelectEditPanel());
  holeSelectPanel->Init(course);
  // Must follow Init(), which creates the slots whose remove buttons the listener covers.
  clicks = holeSelectPanel->CreateClickListener();

  const auto handle = HeaderCommand::TemplateAllExceptProfile();
  handle->Init("CC.CustomCourses.CustomCourses", HeaderMode::Sub);
  handle->onBackButton.Add(this, [this] { clicks->FakeClick(ApplicationEventManager::AndroidBackKeyObject()); });
  HeaderEntry::Show(this, handle);

  // A setting of 0 opens the help by itself; any other value leaves it to the info button.
  if (!Settings::Int(HelpSetting())) co_await ShowHelp();
  for (;;) {
    const Ref<GameObject> clicked = co_await clicks->NextOrBack();
    if (clicked == ApplicationEventManager::AndroidBackKeyObject()) co_return;  // The placed holes are kept.
    if (clicked == holeSelectPanel->continueButton->gameObject) {
      if (course->IsCompleteCourse()) break;
      DebugUtils::LogError("Cant continue");  // a hole was removed in the same frame
      continue;
    }
    if (clicked == holeSelectPanel->infoButton->gameObject) {
      co_await ShowHelp();
    } else if (clicked == holeSelectPanel->realCourseSelectButton->gameObject) {
      co_await SelectRealCourse();
    } else {
      holeSelectPanel->RemoveHole(clicked);
    }
  }
  result = CommandResult::Next;
}

// The player can stop the help from opening automatically.
Routine CountryClubCreateCourseHoleSelectCommand::ShowHelp() {
  const auto panel = OwnPanel(this, CreateCountryClubCourseHoleInfoPanel());
  auto* isEnough = panel->gameObject->FindInChildren<Toggle>();
  // Shows the stored choice without notifying the toggle's listeners.
  isEnough->Set(Settings::Int(HelpSetting()) != 0, Toggle::Notify::No);
  co_await panel->CreateClickListener()->NextOrBack();
  // Whichever way the help was closed, the toggle's state is stored, and it has to be read before
  // the panel is destroyed.
  Settings::SetInt(HelpSetting(), isEnough->Value());
  Settings::Save();
  panel->Destroy();
}

Routine CountryClubCreateCourseHoleSelectCommand::SelectRealCourse() {
  const Covered below{holeSelectPanel};
  // The selection works with config entries, while the panel needs a real course with its holes,
  // so the choice is translated back by FindRealCourse(). Without a choice the panel keeps the
  // source course it shows.
  const auto selection = co_await Call(CourseSelectionCommand::CreateWithFilteredList(this, course->ConfigCourses()));
  const auto* chosen = selection->selectedCourse ? selection->selectedCourse->course : nullptr;
  if (const RealCourse* real = chosen ? course->FindRealCourse(*chosen) : nullptr) holeSelectPanel->UpdateCourse(*real);
}
