#include "net/api/clubs/GetClubPermissions.h"

#include "engine/data/Text.h"

void GetClubPermissions::AddFields(FormFields& form) const { form.Add("permissions", Join(permissions, ",")); }
