#include "engine/base/fields.h"

namespace engine {

void FieldVisitor::VisitMaths(Vector2& v) {
    EnterRecord();
    (*this)("x", v.x);
    (*this)("y", v.y);
    LeaveRecord();
}

void FieldVisitor::VisitMaths(Vector3& v) {
    EnterRecord();
    (*this)("x", v.x);
    (*this)("y", v.y);
    (*this)("z", v.z);
    LeaveRecord();
}

void FieldVisitor::VisitMaths(Quaternion& q) {
    EnterRecord();
    (*this)("x", q.x);
    (*this)("y", q.y);
    (*this)("z", q.z);
    (*this)("w", q.w);
    LeaveRecord();
}

void FieldVisitor::VisitMaths(Color& c) {
    EnterRecord();
    (*this)("r", c.r);
    (*this)("g", c.g);
    (*this)("b", c.b);
    (*this)("a", c.a);
    LeaveRecord();
}

}  // namespace engine
