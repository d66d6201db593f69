/*
 * Fills the recruiting form: looking is added unconditionally, the message through AddIfSet.
 */
#include "net/api/clubs/CCUpdateRecruitingRequest.h"

void CCUpdateRecruitingRequest::AddFields(FormFields& form) const {
  form.Add("looking", looking);
  form.AddIfSet("message", message);
}
