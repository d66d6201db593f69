/*
 * Registers the cover panel and gives each screen that asks a cover of its own.
 */
#include "play/hud/CourseCoverPanel.h"

#include "core/commands/BaseCommand.h"
#include "engine/ui/templates/PanelCatalogue.h"

PANEL(CreateCourseCoverPanel, CourseCoverPanel, "CourseCoverPanel", BaseWidth)

void CourseCoverPanel::ShowBehind(BaseCommand& screen) { screen.Own(CreateCourseCoverPanel()); }
