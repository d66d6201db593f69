/*
 * Sends the game type and, of the three switches, just those that differ from their defaults.
 */
#include "net/api/clubs/CCGetAvailableCoursesRequest.h"

#include "net/transport/FormFields.h"

void CCGetAvailableCoursesRequest::AddFields(FormFields& form) const {
  form.Add("gameType", gameType);
  if (isBracket) form.Add("isBracket", true);
  if (includeVirtual) form.Add("includeVirtual", true);
  if (!includeReal) form.Add("includeReal", false);
}
