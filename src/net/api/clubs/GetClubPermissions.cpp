/*
 * Sends the asked permissions as one comma-separated form field.
 */
#include "net/api/clubs/GetClubPermissions.h"

#include "engine/data/Text.h"
#include "net/transport/FormFields.h"

void GetClubPermissions::AddFields(FormFields& form) const { form.Add("permissions", Join(permissions, ",")); }
