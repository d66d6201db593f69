#pragma once
#include "engine/ui/templates/TemplateParts.h"

// The inbox's view in the bonus menu.
class InboxEntry final : public TemplateParts {};
