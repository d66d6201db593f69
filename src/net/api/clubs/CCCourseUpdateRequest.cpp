/*
 * Sends the same two fields as creating a course does.
 */
#include "net/api/clubs/CCCourseUpdateRequest.h"

void CCCourseUpdateRequest::AddFields(FormFields& form) const {
  form.Add("name", name);
  form.Add("holes", holes);
}
