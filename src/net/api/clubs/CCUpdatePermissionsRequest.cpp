/*
 * Turns the title list of each permission into a form field of comma-terminated text.
 */
#include "net/api/clubs/CCUpdatePermissionsRequest.h"

// Returns "Owner,Director,": the server requires the trailing comma.
static std::string Titles(const std::vector<CountryClubTitle>& titles) {
  std::string text;
  // The comma follows each name, the last included: one title gives "Owner," and an empty list
  // gives an empty string.
  for (const CountryClubTitle title : titles) text += NameOf(title) + ',';
  return text;
}

void CCUpdatePermissionsRequest::AddFields(FormFields& form) const {
  // Add rather than AddIfSet, so a permission without titles is passed on as empty text.
  form.Add("approve", Titles(approve));
  form.Add("createTourney", Titles(createTourney));
  form.Add("email", Titles(email));
  form.Add("invite", Titles(invite));
  form.Add("superPass", Titles(superPass));
  form.Add("message", Titles(message));
  form.Add("manageCourses", Titles(manageCourses));
  form.Add("publishCourses", Titles(publishCourses));
}
