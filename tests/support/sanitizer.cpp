// Part of every program of the `sanitize` preset: leaks inside the graphics drivers are none of ours.

extern "C" {

const char* __lsan_default_suppressions() {
    return "leak:_dri.so\nleak:libLLVM\nleak:libEGL\nleak:libGL\nleak:libgallium\n";
}

// A driver that stays loaded can be named in that list.
int dlclose(void*) {
    return 0;
}
}
